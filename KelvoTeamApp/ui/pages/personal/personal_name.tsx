import { useState } from 'react';
import { Keyboard } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { useAction } from '~/core/src/ui/taps/use_action';
import { Application } from '~/KelvoTeamApp/routers/application';
import { TextField } from '~/KelvoTeamApp/ui/components/forms/text_field';
import { changeAccount } from '~/KelvoTeamApp/util/account';
import { changeProfile } from './change_profile';
import { EditPage } from './edit_page';

/** Changes the user's name. */
export default function ChangeNamePage() {
  const [name, setName] = useState('');
  const close = Application.useClose<'/personalInfo-name'>();

  const save = useAction(async () => {
    if (!name) return customTextSnackBar(S.nameNoEmpty, 4000);
    Keyboard.dismiss();
    if (!(await changeProfile({ alias: name }, S.sentryChangeName))) return;
    await changeAccount({ alias: name }, 'approvalChangeHeadImage');
    close(S.refresh);
  });

  return (
    <EditPage title={S.name} action={S.save} onAction={save}>
      <TextField
        kind="name"
        hasIcon={false}
        placeholder={S.inputName}
        value={name}
        onChangeText={setName}
        enterKeyHint="done"
        onSubmitEditing={save}
      />
    </EditPage>
  );
}
