import type { TextProps } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';

type Props = Omit<TextProps, 'children'> & { text: string | null; keyword: string };

const SPECIAL = /[.*+?^${}()|[\]\\]/g;

/** A text in which every occurrence of a keyword is highlighted. Upper and lower case are the same. */
export function Highlighted({ text, keyword, ...rest }: Props) {
  const s = useStyles();
  // The group in the expression makes `split` return the keywords too, as every second part.
  const parts = keyword ? (text ?? '').split(new RegExp(`(${keyword.replace(SPECIAL, '\\$&')})`, 'gi')) : [text];
  return (
    <Text {...rest}>
      {parts.map((part, at) =>
        at % 2 === 0 ? (
          part
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no other key.
          <Text key={at} style={[rest.style, s.found]}>
            {part}
          </Text>
        ),
      )}
    </Text>
  );
}

const useStyles = makeStyles(({ colors }) => ({ found: { color: colors.found } }));
