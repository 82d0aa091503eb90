import { type ReactNode, useRef } from 'react';
import { type TextInput, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Input } from '~/core/src/ui/forms/input';
import { Text } from '~/core/src/ui/text';
import { FieldTitle } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { Ground } from '~/KelvoTeamApp/ui/components/forms/ground';
import type { TextName } from '../settings';
import { useChange, useFormState, useRow, useSetting } from '../settings_form';

type Props = {
  name: TextName;
  title: string;
  hint: string;
  isRequired?: boolean;
  /** A control at the right of the field. */
  trailing?: ReactNode;
};

/** A text field, with a message below it if its text can't be saved. */
export function TextRow({ name, title, hint, isRequired, trailing }: Props) {
  const s = useStyles();
  const text = useSetting(name);
  const change = useChange();
  const error = useFormState(({ errors }) => errors[name]);
  const row = useRow(name);
  const field = useRef<TextInput>(null);
  return (
    <Ground ref={row} onTap={() => field.current?.focus()} style={s.row}>
      <View aria-hidden>
        <FieldTitle title={title} isRequired={isRequired} />
      </View>
      <View style={s.line}>
        <Input
          ref={field}
          wraps
          aria-label={title}
          aria-required={isRequired}
          accessibilityHint={isRequired ? '必填' : undefined}
          placeholder={hint}
          value={text}
          onChangeText={(typed) => change({ [name]: typed })}
          style={s.field}
        />
        {trailing}
      </View>
      {error ? (
        <Text role="alert" style={s.error}>
          {error}
        </Text>
      ) : null}
    </Ground>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: { paddingTop: px(11.5), paddingLeft: px(16), paddingRight: px(18), paddingBottom: px(5) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  field: { flex: 1, minHeight: px(36), paddingVertical: px(8) },
  error: { ...text.bodyText3, paddingBottom: px(6), color: colors.tones.bad.color },
}));
