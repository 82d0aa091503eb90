import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FieldTitle } from '~/KelvoTeamApp/ui/components/form_rows';

type Props = { title: string; isRequired?: boolean; children: ReactNode };

/** A title and what is chosen below it. */
export function Section({ title, isRequired, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.section}>
      <FieldTitle title={title} isRequired={isRequired} />
      {children}
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({
  section: { gap: px(8), paddingVertical: px(12), paddingLeft: px(16), paddingRight: px(18) },
}));
