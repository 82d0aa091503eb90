import { type ComponentProps, type ReactNode, type Ref, useReducer, useState } from 'react';
import { type TextInput, type TextInputProps, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Input } from '~/core/src/ui/forms/input';
import { Text } from '~/core/src/ui/text';
import { announce } from '~/device/screen/screen_reader';
import { useRevealed } from '~/KelvoTeamApp/ui/components/forms/form';
import { FieldTitle } from '~/KelvoTeamApp/ui/components/forms/form_rows';

export type DocLine = ReturnType<typeof useDocLine>;

/**
 * The state of a text field of a manuscript. `problemOf` returns an error message for a text, if any. It is called when the user
 * saves, not while they type. If the stored text is longer than `limit`, its length is the limit.
 */
export function useDocLine(
  stored: string | null | undefined,
  limit: number | undefined,
  problemOf: (text: string) => string | undefined,
) {
  const [value, setValue] = useState(stored ?? '');
  const [problem, setProblem] = useState<string>();
  const [reveals, reveal] = useReducer((count) => count + 1, 0);
  return {
    value,
    problem,
    /** Counts the calls of `reveal`, which scrolls the form to this line. */
    reveals,
    reveal,
    maxLength: limit && Math.max(limit, stored?.length ?? 0),
    change(text: string): void {
      setValue(text);
      setProblem(undefined);
    },
    /** Shows the error message, and returns it. */
    check(): string | undefined {
      const found = problemOf(value);
      setProblem(found);
      return found;
    },
  };
}

/** Shows the error message of each wrong line, and scrolls to the first of them. Returns whether all are right. */
export function checkLines(lines: DocLine[]): boolean {
  const problems = lines.map((line) => line.check());
  const first = problems.findIndex(Boolean);
  if (first < 0) return true;
  lines[first]?.reveal();
  announce(problems.filter(Boolean).join('，'));
  return false;
}

/** Returns a check for a line that must not be empty. */
export const required =
  (problem: string) =>
  (text: string): string | undefined =>
    text ? undefined : problem;

export const useDocTitle = (stored: string | null | undefined): DocLine =>
  useDocLine(stored, 50, required('标题不能为空'));

type Props = Omit<TextInputProps, 'value' | 'maxLength' | 'onChangeText'> & {
  line: DocLine;
  ref?: Ref<TextInput>;
  /** For the title at the top of a form: large letters. */
  isHeadline?: boolean;
  /** Maximum height relative to the page. A longer text scrolls. */
  maxHeight?: `${number}%`;
};

export function DocField({ line, isHeadline = false, style, maxHeight, ...rest }: Props): ReactNode {
  const s = useStyles();
  const { value, problem, maxLength, change, reveals } = line;
  const row = useRevealed(reveals);
  return (
    <View ref={row} style={{ maxHeight }}>
      <Input
        {...rest}
        wraps
        value={value}
        maxLength={maxLength}
        onChangeText={change}
        style={[s.field, isHeadline && s.headline, style]}
      />
      {problem ? (
        <Text role="alert" style={s.problem}>
          {problem}
        </Text>
      ) : null}
    </View>
  );
}

type RowProps = ComponentProps<typeof DocField> & { title: string; isRequired?: boolean };

/** A text field of a form, below its title. */
export function DocRow({ title, isRequired, ...field }: RowProps): ReactNode {
  const s = useStyles();
  return (
    <View style={s.row}>
      <FieldTitle title={title} isRequired={isRequired} />
      <DocField {...field} style={s.inRow} />
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  field: { flexShrink: 1, minHeight: Math.max(44, px(48)), paddingVertical: px(12), paddingHorizontal: px(15) },
  row: { paddingTop: px(12), paddingHorizontal: px(16) },
  inRow: { paddingHorizontal: 0 },
  headline: { fontSize: px(26), fontWeight: '500' },
  problem: { ...text.bodyText3, paddingHorizontal: px(15), paddingBottom: px(8), color: colors.tones.bad.color },
}));
