import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Input } from '~/core/src/ui/forms/input';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { BorderButton } from '~/core/src/ui/taps/buttons';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';

type Props = {
  /** The same text may appear several times. */
  texts: readonly string[];
  onChange: (texts: string[]) => void;
  /** Shown after the last chip. */
  children?: ReactNode;
};

/** Short texts that can be removed one by one. */
export function Chips({ texts, onChange, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.chips}>
      {texts.map((text, at) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: counted from the end, so that the chips behind a removed one keep their keys.
          key={texts.length - at}
          style={s.chip}
        >
          <Text style={s.text}>{text}</Text>
          <Tap
            label={`删除 ${text}`}
            hitSlop={{ top: 4, bottom: 4 }}
            onPress={() => onChange(texts.filter((_, other) => other !== at))}
            style={s.cross}
          >
            <FaIconWidget icon="close" size={11} color={s.text.color} />
          </Tap>
        </View>
      ))}
      {children}
    </View>
  );
}

type FieldProps = Omit<Props, 'children'> & {
  /** The text in the field that has not been added yet. */
  typed: string;
  onType: (typed: string) => void;
  placeholder: string;
  /** The label of the button that adds the text. */
  addText: string;
  /** Called when the button is tapped while the field is empty. */
  onEmpty?: () => void;
};

/** Chips, with a field below them to add more. */
export function ChipsField({ texts, onChange, typed, onType, placeholder, addText, onEmpty }: FieldProps) {
  const s = useStyles();
  function add() {
    if (!typed) return onEmpty?.();
    onChange([...texts, typed]);
    onType('');
  }
  return (
    <>
      {texts.length > 0 ? <Chips texts={texts} onChange={onChange} /> : null}
      <View style={s.line}>
        <Input placeholder={placeholder} maxLength={50} value={typed} onChangeText={onType} style={s.field} />
        <BorderButton text={addText} width={64} height={30} onPressed={add} />
      </View>
    </>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: px(5), rowGap: px(8) },
  chip: {
    maxWidth: '100%',
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: px(10),
    borderRadius: px(1.5),
    backgroundColor: colors.itemThickDividerLineColor,
  },
  text: { ...text.caption4, flexShrink: 1, color: colors.itemSubTitleColor },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  field: { flex: 1, minHeight: 44 },
  cross: { width: 36, minHeight: 36, alignItems: 'center', justifyContent: 'center' },
}));
