import { Image, View } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { KelvoDateUtil } from '~/core/src/util/date_util';
import { useTimeZone } from '~/core/src/util/time_zone';
import { chooseTime } from '~/KelvoTeamApp/ui/components/date_picker/choose_time';
import { type LiveTimes, minuteOf, problemOf } from './live_times';

type Props = { times: LiveTimes; onChange: (times: LiveTimes) => void };

/** The start and end of the broadcast. */
export function LiveTimeRow(props: Props) {
  const s = useStyles();
  return (
    <View key={useTimeZone()} style={s.row}>
      <TimeView {...props} which="start" title={S.startTime} />
      <TimeView {...props} which="end" title={S.endTime} />
    </View>
  );
}

function TimeView({ which, title, times, onChange }: Props & { which: keyof LiveTimes; title: string }) {
  const s = useStyles();
  const minute = times[which];
  async function choose() {
    const chosen = await chooseTime();
    if (!chosen) return;
    const next = minuteOf(chosen);
    const problem = problemOf(which, next, times, minuteOf(new Date()));
    if (problem) customTextSnackBar(problem, 2000);
    else onChange({ ...times, [which]: next });
  }
  return (
    <Tap onPress={choose} style={s.time}>
      <View style={s.title}>
        <Image source={img('live/live_time.png')} style={s.sign} />
        <Text>{title}</Text>
        <Image source={img('live/live_down.png')} style={s.sign} />
      </View>
      <Text style={minute === undefined && s.hint}>
        {minute === undefined ? S.chooseTime : KelvoDateUtil.getFormatTimeLive(new Date(minute * 60_000))}
      </Text>
    </Tap>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: px(16), paddingVertical: px(6) },
  time: { minWidth: px(160), flexGrow: 1, gap: px(8), paddingVertical: px(8) },
  title: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  sign: { width: px(16), height: px(16) },
  hint: { color: colors.itemSubTitleColor },
}));
