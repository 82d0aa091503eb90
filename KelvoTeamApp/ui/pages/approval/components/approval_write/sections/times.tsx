import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { KelvoDateUtil } from '~/core/src/util/date_util';
import { useTimeZone } from '~/core/src/util/time_zone';
import { chooseTime } from '~/KelvoTeamApp/ui/components/date_picker/choose_time';
import { SwitchRow } from '~/KelvoTeamApp/ui/components/forms/switch_row';
import { isTime } from '../settings';
import { useChange, useSetting } from '../settings_form';

/** The times at which the piece is published and taken down automatically. */
export function Times() {
  const s = useStyles();
  const timedOn = useSetting('timedOn');
  const change = useChange();
  const zone = useTimeZone();
  // Undefined: without a start time the piece is published when the form is saved.
  const turn = (isOn: boolean) =>
    change(({ onlineTime }) => ({ timedOn: isOn, onlineTime: isTime(onlineTime) ? onlineTime : undefined }));
  return (
    <>
      <SwitchRow title={S.timingONOFF} value={timedOn} onChange={turn} />
      {timedOn ? (
        <View key={zone} style={s.times}>
          <TimeRow title={S.startTime} name="onlineTime" />
          <TimeRow title={S.endTime} name="offlineTime" />
        </View>
      ) : null}
    </>
  );
}

function TimeRow({ title, name }: { title: string; name: 'onlineTime' | 'offlineTime' }) {
  const s = useStyles();
  const time = useSetting(name);
  const change = useChange();
  async function select() {
    const chosen = await chooseTime();
    if (chosen) change({ [name]: String(Math.floor(chosen.getTime() / 1000)) });
  }
  return (
    <Tap onPress={select} style={s.time}>
      <View style={s.texts}>
        <Text>{title}</Text>
        <Text style={s.moment}>{isTime(time) ? KelvoDateUtil.getYMDHNSFormat(time) : S.pleaseChoose}</Text>
      </View>
      <FaIconWidget icon="chevronRight" size={12} color={s.moment.color} />
    </Tap>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  times: { paddingLeft: px(16), paddingRight: px(18), paddingBottom: px(8) },
  time: { minHeight: px(56), flexDirection: 'row', alignItems: 'center', paddingVertical: px(6) },
  texts: { flex: 1, gap: px(4) },
  moment: { ...text.bodyText2, color: colors.itemSubTitleColor },
}));
