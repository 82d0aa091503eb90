import { type ReactNode, type Ref, useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { type TextInput, type TextInputProps, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Input } from '~/core/src/ui/forms/input';
import { Text } from '~/core/src/ui/text';
import { useReveal } from '~/KelvoTeamApp/ui/components/forms/form';

export type DocLine = ReturnType<typeof useDocLine>;

/**
 * A line that a manuscript is saved with. `problemOf` says what is wrong with a text; it is asked when a save starts, never
 * while somebody types. A stored text may be longer than `limit`.
 */
export function useDocLine(
  stored: string | null | undefined,
  limit: number | undefined,
  problemOf: (text: string) => string | undefined,
) {
  const [value, setValue] = useState(stored ?? '');
  const [problem, setProblem] = useState<string>();
  const [stumbles, countStumbles] = useReducer((count) => count + 1, 0);
  return {
    value,
    problem,
    /** Grows whenever a save has stumbled over this line first. */
    stumbles,
    stumble: countStumbles,
    maxLength: limit && Math.max(limit, stored?.length ?? 0),
    change(text: string): void {
      setValue(text);
      setProblem(undefined);
    },
    check(): boolean {
      setProblem(problemOf(value));
      return !problemOf(value);
    },
  };
}

/** Says what is wrong with each line, and brings the first of these into view. */
export function checkLines(lines: DocLine[]): boolean {
  const wrong = lines.filter((line) => !line.check());
  wrong[0]?.stumble();
  return wrong.length === 0;
}

/** For a line that must hold something. */
export const orElse =
  (problem: string) =>
  (text: string): string | undefined =>
    text ? undefined : problem;

export const useDocTitle = (stored: string | null | undefined): DocLine =>
  useDocLine(stored, 50, orElse('标题不能为空'));

type Props = Omit<TextInputProps, 'value' | 'maxLength' | 'onChangeText'> & {
  line: DocLine;
  ref?: Ref<TextInput>;
  /** In large letters, at the top of a form. */
  isHeadline?: boolean;
  /** The part of the page that a long text may take; beyond it, the text scrolls. */
  maxHeight?: `${number}%`;
};

export function DocField({ line, isHeadline = false, style, maxHeight, ...rest }: Props): ReactNode {
  const s = useStyles();
  const { value, problem, maxLength, change, stumbles } = line;
  const row = useRef<View>(null);
  const reveal = useReveal();
  const show = useEffectEvent(() => row.current && reveal(row.current));
  useEffect(() => {
    if (stumbles > 0) show();
  }, [stumbles]);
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

const useStyles = makeStyles(({ px, colors, text }) => ({
  field: { flexShrink: 1, minHeight: Math.max(44, px(48)), paddingVertical: px(12), paddingHorizontal: px(15) },
  headline: { fontSize: px(26), fontWeight: '500' },
  problem: { ...text.bodyText3, paddingHorizontal: px(15), paddingBottom: px(8), color: colors.problem },
}));
