import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FieldTitle } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { DocField } from './doc_line';

type Props = ComponentProps<typeof DocField> & { title: string; isRequired?: boolean };

/** A text field of a form, below its title. */
export function DocRow({ title, isRequired, ...field }: Props) {
  const s = useStyles();
  return (
    <View style={s.row}>
      <FieldTitle title={title} isRequired={isRequired} />
      <DocField {...field} style={s.field} />
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({
  row: { paddingTop: px(12), paddingHorizontal: px(16) },
  field: { paddingHorizontal: 0 },
}));
