import { Wheel } from '~/core/src/ui/forms/wheel';
import { usePickerStyles } from '../date_picker_theme';
import { DateTimeFormatter } from '../date_time_formatter';

type Numbers = { name: string; first: number; last: number; value: number; onChange: (value: number) => void };
type Props = {
  /** One format for each wheel, such as "MM". */
  formats: string[];
  /** The numbers of each wheel, by the first letter of its format. */
  numbers: Record<string, Numbers>;
};

/** One wheel for each part of a date or a time. */
export function NumberWheels({ formats, numbers }: Props) {
  const s = usePickerStyles();
  return formats.map((format) => {
    const part = numbers[format.charAt(0)];
    if (!part) return null;
    const { name, first, last, value, onChange } = part;
    return (
      <Wheel
        key={format}
        name={name}
        count={last - first + 1}
        index={value - first}
        label={(index) => DateTimeFormatter.formatDateTime(first + index, format, 'en_us')}
        onChange={(index) => onChange(first + index)}
        textStyle={s.item}
      />
    );
  });
}
