import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BottomSheet } from '~/core/src/ui/bottom_sheet';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';
import { usePickerStyles } from './date_picker_theme';
import { DateTimePickerWidget } from './widget/datetime_picker_widget';

/** Has a day and a time chosen, from now on; undefined when the user turns away. */
export async function chooseTime(): Promise<Date | undefined> {
  let chosen: Date | undefined;
  await Application.show(<TimeSheet onConfirm={(time) => (chosen = time)} />);
  return chosen;
}

function TimeSheet({ onConfirm }: { onConfirm: (time: Date) => void }) {
  const s = useStyles();
  return (
    <BottomSheet>
      <Text role="heading" style={[usePickerStyles().item, s.title]}>
        {S.chooseTime}
      </Text>
      <DateTimePickerWidget initialDateTime={new Date()} onConfirm={onConfirm} />
    </BottomSheet>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  title: {
    ...text.headline2,
    fontWeight: '700',
    textAlign: 'center',
    paddingVertical: px(14),
  },
}));
