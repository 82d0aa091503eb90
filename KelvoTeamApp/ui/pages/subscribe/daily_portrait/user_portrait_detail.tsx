import { ScrollView, View } from 'react-native';
import { parseModel } from '~/core/src/models/json';
import { Group } from '~/core/src/models/subscribe/daily_portrait';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { useListEnd } from '~/core/src/ui/lists/list_end';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { Page } from '~/core/src/ui/pages/page';
import { Text } from '~/core/src/ui/text';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { measures, shareOf, statsOf } from './components/channel_stats';
import { ChartTitle, Legend } from './components/legend';

/** The chart of a day in full: each publish list with its whole name and its numbers. */
export default function UserPortraitDetail({ detail }: PageProps<'/subscribe-userPortraitDetail'>) {
  const s = useStyles();
  // `detail` comes from the page's address. It is invalid if somebody has edited the address.
  const stats = statsOf(parseModel(Group, `{"data":${detail}}`)?.data ?? []);
  return (
    <Page title={S.userPortrait}>
      <ChartTitle />
      <Legend />
      {stats.length === 0 ? <EmptyWidget /> : null}
      <ScrollView contentContainerStyle={[s.chart, useListEnd()]}>
        {stats.map(({ name, values }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two lists can have the same name.
          <View key={index} style={s.entry}>
            <Text style={s.name}>{name}</Text>
            <View style={s.bars}>
              {measures.map(({ name, color }, at) => {
                const value = values[at] ?? 0;
                return (
                  <View key={name} style={s.line} accessible aria-label={`${name}${value}`}>
                    <View style={s.room}>
                      <View style={[s.bar, { width: shareOf(value, stats), backgroundColor: color }]} />
                    </View>
                    <Text style={s.value}>{value}</Text>
                  </View>
                );
              })}
            </View>
          </View>
        ))}
      </ScrollView>
    </Page>
  );
}

const useStyles = makeStyles(({ px, scale, colors, text }) => ({
  chart: { gap: px(14), paddingHorizontal: px(16) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  name: { ...text.caption4, width: '28%', textAlign: 'right' },
  bars: { flex: 1, gap: px(3) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  room: { flex: 1 },
  bar: { minWidth: 1, height: px(12), borderTopRightRadius: px(2), borderBottomRightRadius: px(2) },
  value: { ...text.caption5, minWidth: scale(px(40)), color: colors.itemSubTitleColor },
}));
