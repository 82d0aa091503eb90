import type { ReactNode } from 'react';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BottomSheet } from '~/core/src/ui/dialogs/bottom_sheet';
import { Text } from '~/core/src/ui/text';
import { noticeTimeZone } from '~/core/src/util/time_zone';
import { Application } from '~/KelvoTeamApp/routers/application';
import { usePickerStyles } from './date_picker_theme';
import { DatePickerWidget } from './widget/date_picker_widget';
import { DateTimePickerWidget } from './widget/datetime_picker_widget';

/** Lets the user choose a day and a time, starting with now. Resolves to undefined if they cancel. */
export function chooseTime(): Promise<Date | undefined> {
  noticeTimeZone(); // it may have changed while the app was open
  return chooseBelow(S.chooseTime, (onConfirm) => (
    <DateTimePickerWidget initialDateTime={new Date()} onConfirm={onConfirm} />
  ));
}

/** Lets the user choose a day, starting with `shown`. Resolves to undefined if they cancel. */
export const chooseDay = (title: string, shown: Date): Promise<Date | undefined> =>
  chooseBelow(title, (onConfirm) => <DatePickerWidget initialDateTime={shown} onConfirm={onConfirm} />);

/** Shows a picker in a sheet, with a title above it. */
async function chooseBelow(title: string, picker: (onConfirm: (time: Date) => void) => ReactNode) {
  let chosen: Date | undefined;
  await Application.show(
    <BottomSheet>
      <SheetTitle title={title} />
      {picker((time) => {
        chosen = time;
      })}
    </BottomSheet>,
  );
  return chosen;
}

function SheetTitle({ title }: { title: string }) {
  const s = useStyles();
  return (
    <Text role="heading" style={[usePickerStyles().item, s.title]}>
      {title}
    </Text>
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
