import type { RefObject } from 'react';
import type { TextInput } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Input } from '~/core/src/ui/forms/input';
import { Chips } from '~/KelvoTeamApp/ui/components/forms/chips';
import { Section } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { Ground } from '~/KelvoTeamApp/ui/components/forms/ground';
import { addTypedAuthor } from '../settings';
import { useChange, useSetting } from '../settings_form';

/** The typed name is added with the keyboard's key, with a tap outside the fields or when the form is saved. */
export function Authors({ field }: { field: RefObject<TextInput | null> }) {
  const s = useStyles();
  const authors = useSetting('authors');
  const typed = useSetting('typedAuthor');
  const change = useChange();
  return (
    <Section title={S.author}>
      <Ground onTap={() => field.current?.focus()}>
        <Chips texts={authors} onChange={(left) => change({ authors: left })}>
          <Input
            ref={field}
            aria-label={S.author}
            placeholder={authors.length > 0 ? undefined : S.inputAuthor}
            enterKeyHint="done"
            submitBehavior="submit"
            value={typed}
            onChangeText={(typedAuthor) => change({ typedAuthor })}
            onSubmitEditing={() => (typed ? change(addTypedAuthor) : customTextSnackBar(S.authorCanNotEmpty, 3000))}
            style={s.field}
          />
        </Chips>
      </Ground>
    </Section>
  );
}

const useStyles = makeStyles(() => ({ field: { flexBasis: 100, flexGrow: 1, minHeight: 36 } }));
