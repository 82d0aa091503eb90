import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { always } from '~/core/src/theme/colors';
import { makeStyles } from '~/core/src/theme/make_styles';
import { CircleHeadIcon } from '~/core/src/ui/pictures/avatars';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Text } from '~/core/src/ui/text';

/** A sample notice in the chosen font size. */
export function FontPreview() {
  const s = useStyles();
  return (
    <View style={s.preview}>
      <Text style={s.time}>{S.yesterday} 16:28</Text>
      <View style={s.notice}>
        <CircleHeadIcon size={36} color="#FF9A3E">
          <FaIconWidget icon="stamp" size={16} color={always.onFilled} />
        </CircleHeadIcon>
        <View style={s.box}>
          <Text style={s.heading}>{S.workerSubmit}</Text>
          <View style={s.line} />
          <Text style={s.heading}>{S.thisContentTitle}</Text>
          <Fact name={`${S.publish}   :`} value={S.mtOriginal} />
          <Fact name={`${S.sponsorTime}:`} value={S.year2020} />
          <Text style={s.small}>{S.hasWaitTwoDay}</Text>
          <View style={s.line} />
        </View>
      </View>
    </View>
  );
}

function Fact({ name, value }: { name: string; value: string }) {
  const s = useStyles();
  return (
    <View style={s.fact}>
      <Text style={s.small}>{name}</Text>
      <Text style={[s.small, s.value]}>{value}</Text>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  preview: { padding: px(18), gap: px(18), borderTopWidth: px(6), borderColor: colors.itemThickDividerLineColor },
  time: { ...text.bodyText3, textAlign: 'center', color: colors.itemSubTitleColor },
  notice: { flexDirection: 'row', gap: px(10) },
  box: {
    flex: 1,
    gap: px(8),
    padding: px(12),
    borderWidth: 1,
    borderRadius: px(6),
    borderColor: colors.itemBorderLineColor,
  },
  heading: { ...text.bodyText1, fontWeight: '700', color: colors.itemTitleColor },
  line: { height: 1, backgroundColor: colors.itemBorderLineColor },
  fact: { flexDirection: 'row', gap: px(6) },
  small: { ...text.bodyText3, color: colors.itemSubTitleColor },
  value: { flex: 1 },
}));
