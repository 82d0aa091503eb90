import { ScrollView, View } from 'react-native';
import { writeJson } from '~/core/src/models/json';
import type { DailyChannelStats } from '~/core/src/models/subscribe/daily_portrait';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';
import { measures, shareOf, statsOf } from './channel_stats';
import { ChartTitle, Legend } from './legend';

/** Two columns for each publish list. A tap opens the page with the full chart. */
export function UserPortraitChart({ entries }: { entries: DailyChannelStats[] }) {
  const s = useStyles();
  const stats = statsOf(entries);
  const open = () => Application.push('/subscribe-userPortraitDetail', { params: { detail: writeJson(entries) } });
  return (
    <View>
      <ChartTitle />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.chart}>
        <Tap label={`${S.userPortrait}，${S.checkDetail}`} style={s.chart} onPress={open}>
          {stats.map(({ name, values }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two lists can have the same name.
            <View key={index} style={s.entry}>
              <View style={s.columns}>
                {measures.map(({ name, color }, at) => (
                  <View
                    key={name}
                    style={[s.column, { height: shareOf(values[at] ?? 0, stats), backgroundColor: color }]}
                  />
                ))}
              </View>
              <Text style={s.name} numberOfLines={1}>
                {name}
              </Text>
            </View>
          ))}
        </Tap>
      </ScrollView>
      <Legend />
    </View>
  );
}

/** The width of the chart, and the minimum for the name of a list, in design pixels. */
const [ROOM, NAME] = [281, 56];

const useStyles = makeStyles(({ px, scale, colors, text }) => ({
  chart: { flexGrow: 1, flexDirection: 'row' },
  // If not all fit, the last one is cut in half, so that the user sees that there are more.
  entry: { flexGrow: 1, width: px(ROOM / (Math.ceil(ROOM / scale(NAME)) - 0.5)) },
  columns: {
    height: px(130),
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: px(3),
    borderBottomWidth: 1,
    borderColor: colors.itemBorderLineColor,
  },
  column: { width: px(12), borderTopLeftRadius: px(2), borderTopRightRadius: px(2) },
  name: { ...text.caption5, padding: px(3), textAlign: 'center', color: colors.itemSubTitleColor },
}));
