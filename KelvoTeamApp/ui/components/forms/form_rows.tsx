import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';

type TitleProps = { title: string; isRequired?: boolean };

/** The title of a row in a form. A star marks a required field. */
export function FieldTitle({ title, isRequired = false }: TitleProps) {
  const s = useStyles();
  return (
    <Text numberOfLines={1} style={s.title}>
      {title}
      {isRequired ? <Text style={s.star}> *</Text> : null}
    </Text>
  );
}

/** A title with its content below. */
export function Section({ ref, children, ...title }: TitleProps & { ref?: Ref<View>; children: ReactNode }) {
  const s = useStyles();
  return (
    <View ref={ref} style={s.section}>
      <FieldTitle {...title} />
      {children}
    </View>
  );
}

/** A band between two groups of rows. */
export function Band() {
  const s = useStyles();
  return <View style={s.band} />;
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  section: { gap: px(8), paddingVertical: px(12), paddingLeft: px(16), paddingRight: px(18) },
  title: text.headline2,
  star: { ...text.bodyText1, color: colors.required },
  band: { height: px(18.5), backgroundColor: colors.itemThickDividerLineColor },
}));
