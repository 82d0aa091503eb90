import { useState } from 'react';
import { Wheel } from '~/core/src/ui/forms/wheel';
import { DAYS, dayIndex, momentAt, withinWheels } from '../calendar';
import { usePickerStyles } from '../date_picker_theme';
import { DateTimeFormatter } from '../date_time_formatter';
import { NumberWheels } from './number_wheels';
import { PickerFrame } from './picker_frame';

type Props = {
  initialDateTime: Date;
  onCancel?: () => void;
  /** Called with the chosen time, which keeps the seconds of `initialDateTime`, and its hour, minute and second. */
  onConfirm?: (dateTime: Date, places: number[]) => void;
};

/** The content of a sheet in which the user chooses a day and a time. */
export function DateTimePickerWidget({ initialDateTime, onCancel, onConfirm }: Props) {
  const s = usePickerStyles();
  const [opened] = useState(() => withinWheels(initialDateTime));
  const [day, setDay] = useState(dayIndex(opened));
  const [hour, setHour] = useState(opened.getHours());
  const [minute, setMinute] = useState(opened.getMinutes());
  const second = opened.getSeconds();
  const [dayFormat = '', ...timeFormats] = DateTimeFormatter.splitDateFormat('yyyy-MM-dd,H时:m分', 'datetime');

  return (
    <PickerFrame
      onCancel={onCancel}
      onConfirm={() => onConfirm?.(momentAt(day, hour, minute, second), [hour, minute, second])}
    >
      <Wheel
        name="日期"
        flex={2}
        count={DAYS}
        index={day}
        label={(index) => DateTimeFormatter.formatDate(momentAt(index), dayFormat, 'en_us')}
        onChange={setDay}
        textStyle={s.item}
      />
      <NumberWheels
        formats={timeFormats}
        numbers={{
          H: { name: '时', first: 0, last: 23, value: hour, onChange: setHour },
          m: { name: '分', first: 0, last: 59, value: minute, onChange: setMinute },
        }}
      />
    </PickerFrame>
  );
}
