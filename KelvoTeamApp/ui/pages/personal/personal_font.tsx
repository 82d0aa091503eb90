import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { S } from '~/core/src/texts/l10n';
import { changeFontScale, chosenFontScale, useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Page } from '~/core/src/ui/pages/page';
import { Text } from '~/core/src/ui/text';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { FontPreview } from './font_preview';
import { StepSlider } from './step_slider';

/** The font sizes to choose from, each with its scale factor. */
const scales: Record<number, number> = { 12: 0.85, 14: 1, 16: 1.14, 18: 1.28, 20: 1.42, 22: 1.57 };
const sizes = Object.keys(scales).map(Number);
const STANDARD = 14;

/** Changes the font size of the whole app, with a sample notice as a preview. */
export default function PersonalFontPage() {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  const size = useLook(() => sizes.find((one) => scales[one] === chosenFontScale())) ?? STANDARD;
  return (
    <Page title={S.fontSize} onLeave={() => EventBusUtil.fire('fontRefreshSetup')}>
      <ScrollView>
        <FontPreview />
      </ScrollView>
      <View style={[s.foot, { paddingBottom: s.foot.paddingTop + bottom }]}>
        <View style={s.captions}>
          <Text style={s.small}>A</Text>
          <Text style={s.standard}>{S.standard}</Text>
          <Text style={s.large}>A</Text>
        </View>
        <StepSlider
          label={S.fontSize}
          steps={sizes}
          value={size}
          valueText={`${Math.round((scales[size] ?? 1) * 100)}%`}
          onChange={(chosen) => changeFontScale(scales[chosen] ?? 1)}
        />
      </View>
    </Page>
  );
}

const useStyles = makeStyles(
  ({ px, colors }) => ({
    foot: {
      paddingHorizontal: px(36),
      paddingTop: px(16),
      borderTopWidth: 0.5,
      borderColor: colors.itemBorderLineColor,
    },
    captions: { height: px(28), flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
    // The labels of the slider don't change with the font size.
    small: { fontSize: 12 },
    // Centred above the second of the six marks.
    standard: { position: 'absolute', left: 0, width: '40%', textAlign: 'center', fontSize: 14 },
    large: { fontSize: 22 },
  }),
  1,
);
