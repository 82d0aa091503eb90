import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';
import { measures } from './channel_stats';

export function ChartTitle() {
  const s = useStyles();
  return <Text style={s.title}>{S.todayNews}</Text>;
}

export function Legend() {
  const s = useStyles();
  return (
    <View style={s.legend}>
      {measures.map(({ name, color }) => (
        <View key={name} style={s.entry}>
          <View style={[s.sample, { backgroundColor: color }]} />
          <Text style={s.name}>{name}</Text>
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  title: {
    ...text.bodyText3,
    alignSelf: 'center',
    marginVertical: px(10),
    paddingHorizontal: px(10),
    paddingVertical: px(4),
    borderWidth: 1,
    borderColor: colors.itemBorderLineColor,
    borderRadius: px(3),
  },
  legend: { flexDirection: 'row', justifyContent: 'center', gap: px(20), padding: px(8) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  sample: { width: px(10), height: px(10), borderRadius: px(2) },
  name: { ...text.caption4, color: colors.itemSubTitleColor },
}));
