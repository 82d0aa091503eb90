import { useState } from 'react';
import { S } from '~/core/src/texts/l10n';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { Page } from '~/core/src/ui/pages/page';
import { ChipsField } from '~/KelvoTeamApp/ui/components/forms/chips';
import { Form } from '~/KelvoTeamApp/ui/components/forms/form';
import { Band, Section } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { RadioOptions } from '~/KelvoTeamApp/ui/components/forms/radio_options';
import { SwitchRow } from '~/KelvoTeamApp/ui/components/forms/switch_row';
import { BarIconButton } from '~/KelvoTeamApp/ui/components/icon_buttons';
import { DocRow, required, useDocLine } from './mixins/doc_line';

const thumbModes = [S.threeImg, S.bigImg, S.singleImg, S.noImg].map((label) => ({ value: label, label }));
const samples = ['链接', '稿件', '链接稿件', '稿件', '链接稿件', '稿件', '链接稿件', '稿件', '链接稿件', '稿件'];

/** The form for a link. The platform doesn't accept links from phones yet, so it can be neither saved nor sent. */
export default function DocLink() {
  const title = useDocLine('', 50, required('链接标题不能为空'));
  const url = useDocLine('', 50, required('链接地址不能为空'));
  const source = useDocLine('', 50, required('链接来源不能为空'));
  const [passUserInfo, setPassUserInfo] = useState(true);
  const [thumbMode, setThumbMode] = useState(S.noImg);
  const [carousel, setCarousel] = useState(true);
  const [keywords, setKeywords] = useState(samples);
  const [typedKeyword, typeKeyword] = useState('');
  const actions = (
    <>
      <BarIconButton icon="save" label={S.save} size={24} onTap={undefined} />
      <BarIconButton icon="send" label={S.publishShort} size={24} onTap={undefined} />
    </>
  );
  return (
    <Page returnTitle={S.back} actions={actions}>
      <Form>
        <Band />
        <DocRow title="链接标题" isRequired line={title} placeholder="请输入链接标题" />
        <DividerWidget />
        <DocRow
          title="链接地址"
          isRequired
          line={url}
          placeholder="请输入链接地址"
          inputMode="url"
          autoCapitalize="none"
        />
        <DividerWidget />
        <DocRow title="链接来源" isRequired line={source} placeholder="请输入链接来源" />
        <Band />
        <SwitchRow title="传递用户信息" value={passUserInfo} onChange={setPassUserInfo} />
        <Band />
        <Section title={S.cover}>
          <RadioOptions label={S.cover} options={thumbModes} value={thumbMode} onChange={setThumbMode} />
        </Section>
        <DividerWidget />
        <SwitchRow title={S.carousel} value={carousel} onChange={setCarousel} />
        <DividerWidget />
        <Section title={S.antistop} isRequired>
          <ChipsField
            texts={keywords}
            onChange={setKeywords}
            typed={typedKeyword}
            onType={typeKeyword}
            placeholder={S.inputAntistop}
            addText={S.addSpace}
          />
        </Section>
      </Form>
    </Page>
  );
}
