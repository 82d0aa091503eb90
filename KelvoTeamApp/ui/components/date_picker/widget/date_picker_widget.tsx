import { useState } from 'react';
import { S } from '~/core/src/texts/l10n';
import { type Day, dayOf, daysInMonth, FIRST_YEAR, LAST_YEAR, turn } from '../calendar';
import { DateTimeFormatter } from '../date_time_formatter';
import { NumberWheels } from './number_wheels';
import { PickerFrame } from './picker_frame';

type Props = {
  /** Today by default. */
  initialDateTime?: Date;
  onCancel?: () => void;
  /** Called with the day at midnight, and the indexes of its year, month and day on their wheels. */
  onConfirm?: (date: Date, places: number[]) => void;
};

/** The content of a sheet in which the user chooses a day. */
export function DatePickerWidget({ initialDateTime, onCancel, onConfirm }: Props) {
  const [chosen, setChosen] = useState(() => dayOf(initialDateTime ?? new Date()));
  const { year, month, day } = chosen;
  const choose = (wheel: keyof Day) => (value: number) => setChosen((from) => turn(from, wheel, value));
  const confirm = () => onConfirm?.(new Date(year, month - 1, day), [year - FIRST_YEAR, month - 1, day - 1]);

  return (
    <PickerFrame onCancel={onCancel} onConfirm={confirm}>
      <NumberWheels
        formats={DateTimeFormatter.splitDateFormat('yyyy-MM-dd')}
        numbers={{
          y: { name: S.year, first: FIRST_YEAR, last: LAST_YEAR, value: year, onChange: choose('year') },
          M: { name: S.month, first: 1, last: 12, value: month, onChange: choose('month') },
          d: { name: S.day, first: 1, last: daysInMonth(chosen), value: day, onChange: choose('day') },
        }}
      />
    </PickerFrame>
  );
}
