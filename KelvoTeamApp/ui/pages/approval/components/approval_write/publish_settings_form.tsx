import { useRef } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import type { EmojiGroupModel } from '~/core/src/models/doc/emoji_group';
import { S } from '~/core/src/texts/l10n';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { Form } from '~/KelvoTeamApp/ui/components/forms/form';
import { Band, Section } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { RadioOptions } from '~/KelvoTeamApp/ui/components/forms/radio_options';
import { SwitchRow } from '~/KelvoTeamApp/ui/components/forms/switch_row';
import type { CoverStyle } from './cover';
import { Authors } from './sections/authors';
import { Carousel, Covers } from './sections/covers';
import { Editors } from './sections/editors';
import { Emojis } from './sections/emojis';
import { Keywords } from './sections/keywords';
import { Related } from './sections/related';
import { SourceRow } from './sections/source_row';
import { TextRow } from './sections/text_row';
import { Times } from './sections/times';
import { addTypedAuthor } from './settings';
import { change, FormContext, type SettingsForm, useChange, useSetting } from './settings_form';

type Props = { form: SettingsForm; emojiGroups: EmojiGroupModel[]; covers: CoverStyle[] };

/** The publish settings of a manuscript, or of a piece that is published already. */
export function PublishSettingsForm({ form, emojiGroups, covers }: Props) {
  const authorField = useRef<TextInput>(null);
  function leaveFields() {
    if (!form.getState().settings.typedAuthor) return Keyboard.dismiss();
    change(form, addTypedAuthor);
    authorField.current?.focus();
  }
  return (
    <FormContext value={form}>
      <Form onTapBeside={leaveFields}>
        <TextRow name="title" title={S.mainTitle} hint={S.inputMainTitle} isRequired />
        <DividerWidget />
        <TextRow name="subTitle" title={S.subTitle} hint={S.inputSubTitle} />
        <DividerWidget />
        <TextRow name="headTitle" title={S.eyebrowHead} hint={S.eyebrowHead} />
        <DividerWidget />
        <SourceRow />
        <DividerWidget />
        <TextRow name="sourceUrl" title={S.sourceURL} hint={S.inputSourceURL} />
        <DividerWidget />
        <Authors field={authorField} />
        <DividerWidget />
        <Editors title={S.dutyEdit} name="responsibleEditorAliases" selector="/responsible-editor-selector" />
        <DividerWidget />
        <Editors title={S.flowEdit} name="processEditorAliases" selector="/process-editor-selector" />
        <Band />
        <Switch title={S.originalWriting} name="originalStatement" />
        <Band />
        <TextRow name="summary" title={S.digest} hint={S.inputDigest} isRequired />
        <DividerWidget />
        <TextRow name="guide" title={S.introduction} hint={S.inputIntroduction} />
        <Band />
        <Covers styles={covers} />
        <DividerWidget />
        <Carousel />
        <DividerWidget />
        <Keywords />
        <DividerWidget />
        <Related />
        <Switch title={S.openComment} name="commentOn" />
        <DividerWidget />
        <Emojis groups={emojiGroups} />
        <DividerWidget />
        <Times />
        <DividerWidget />
        <Advertising />
      </Form>
    </FormContext>
  );
}

function Switch({ title, name }: { title: string; name: 'originalStatement' | 'commentOn' }) {
  const value = useSetting(name);
  const set = useChange();
  return <SwitchRow title={title} value={value} onChange={(isOn) => set({ [name]: isOn })} />;
}

/** Whether advertisements are shown before and after a film. */
function Advertising() {
  const adOption = useSetting('adOption');
  const set = useChange();
  const labels = [S.openFrontAndBack, S.openFront, S.openBack, S.closeFrontAndBack];
  return (
    <Section title={S.videoAdvertising}>
      <RadioOptions
        label={S.videoAdvertising}
        options={labels.map((label, value) => ({ value, label }))}
        value={adOption}
        onChange={(value) => set({ adOption: value })}
        columns={2}
      />
    </Section>
  );
}
