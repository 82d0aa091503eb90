import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { ChipsField } from '~/KelvoTeamApp/ui/components/forms/chips';
import { Section } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { useChange, useRow, useSetting } from '../settings_form';

/** The typed word is added with the button, or when the form is saved. */
export function Keywords() {
  const keywords = useSetting('keywords');
  const typed = useSetting('typedKeyword');
  const change = useChange();
  return (
    <Section ref={useRow('keywords')} title={S.antistop} isRequired>
      <ChipsField
        texts={keywords}
        onChange={(texts) => change({ keywords: texts })}
        typed={typed}
        onType={(typedKeyword) => change({ typedKeyword })}
        placeholder={S.inputAntistop}
        addText={S.add}
        onEmpty={() => customTextSnackBar(S.antistopCanNotEmpty, 3000)}
      />
    </Section>
  );
}
