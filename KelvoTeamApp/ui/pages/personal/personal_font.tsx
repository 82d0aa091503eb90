import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { S } from '~/core/src/texts/l10n';
import { changeFontScale, chosenFontScale, fontScales, useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Page } from '~/core/src/ui/pages/page';
import { Text } from '~/core/src/ui/text';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { FontPreview } from './font_preview';
import { StepSlider } from './step_slider';

const sizes = Object.keys(fontScales).map(Number);
const STANDARD = 14;
const placeOfStandard = sizes.indexOf(STANDARD) / (sizes.length - 1);

/** Changes the font size of the whole app, with a sample notice as a preview. */
export default function PersonalFontPage() {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  const size = useLook(() => sizes.find((one) => fontScales[one] === chosenFontScale())) ?? STANDARD;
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
          valueText={`${Math.round((fontScales[size] ?? 1) * 100)}%`}
          onChange={(chosen) => changeFontScale(fontScales[chosen] ?? 1)}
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
    small: { fontSize: sizes[0] },
    // Centred above its mark.
    standard: {
      position: 'absolute',
      left: 0,
      width: `${200 * placeOfStandard}%`,
      textAlign: 'center',
      fontSize: STANDARD,
    },
    large: { fontSize: sizes.at(-1) },
  }),
  1,
);
