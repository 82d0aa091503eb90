import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ReturnAppBar } from './return_app_bar';

type Props = ComponentProps<typeof ReturnAppBar> & { children: ReactNode };

/** A page with the usual app bar. */
export function Page({ children, ...bar }: Props) {
  const s = useStyles();
  return (
    <View style={s.page}>
      <ReturnAppBar {...bar} />
      {children}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({ page: { flex: 1, backgroundColor: colors.page } }));
