import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { AboveBar } from './above_bar';
import { ReturnAppBar } from './return_app_bar';

type Props = ComponentProps<typeof ReturnAppBar> & {
  /** The bar below the content. */
  footer?: ReactNode;
  children: ReactNode;
};

/** A page with the usual app bar. */
export function Page({ footer, children, ...bar }: Props) {
  const s = useStyles();
  const content = footer ? <AboveBar bar={footer}>{children}</AboveBar> : children;
  return (
    <View style={s.page}>
      <ReturnAppBar {...bar} />
      {content}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({ page: { flex: 1, backgroundColor: colors.page } }));
