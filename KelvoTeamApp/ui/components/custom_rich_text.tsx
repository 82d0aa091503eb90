import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';

type Props = { prefix: string; keyword: string | null | undefined; suffix: string };

/** One line of text with a highlighted keyword in it. */
export function CustomRichText({ prefix, keyword, suffix }: Props) {
  const s = useStyles();
  return (
    <Text numberOfLines={1} style={s.line}>
      {prefix}
      <Text style={s.keyword}>{keyword}</Text>
      {suffix}
    </Text>
  );
}

const useStyles = makeStyles(({ colors, text }) => ({
  line: { ...text.bodyText1, color: colors.itemSubTitleColor },
  keyword: { ...text.bodyText1, color: colors.secondaryVariant, fontWeight: '700' },
}));
