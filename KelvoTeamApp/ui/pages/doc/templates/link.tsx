import { useState } from 'react';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { Page } from '~/core/src/ui/pages/page';
import { ChipsField } from '~/KelvoTeamApp/ui/components/forms/chips';
import { Form } from '~/KelvoTeamApp/ui/components/forms/form';
import { Band, Section } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { RadioOptions } from '~/KelvoTeamApp/ui/components/forms/radio_options';
import { SwitchRow } from '~/KelvoTeamApp/ui/components/forms/switch_row';
import { BarIconButton } from '~/KelvoTeamApp/ui/components/icon_buttons';
import { orElse, useDocLine } from './mixins/doc_line';
import { DocRow } from './mixins/doc_row';

const thumbModes = ['三图', '大图', '单图', '无图'].map((label) => ({ value: label, label }));
const samples = ['链接', '稿件', '链接稿件', '稿件', '链接稿件', '稿件', '链接稿件', '稿件', '链接稿件', '稿件'];

/** The form of a manuscript that is a link. The platform takes none from the phone yet: it can neither be saved nor sent. */
export default function DocLink() {
  const title = useDocLine('', 50, orElse('链接标题不能为空'));
  const url = useDocLine('', 50, orElse('链接地址不能为空'));
  const source = useDocLine('', 50, orElse('链接来源不能为空'));
  const [passUserInfo, setPassUserInfo] = useState(true);
  const [thumbMode, setThumbMode] = useState('无图');
  const [carousel, setCarousel] = useState(true);
  const [keywords, setKeywords] = useState(samples);
  const [typedKeyword, typeKeyword] = useState('');
  const actions = (
    <>
      <BarIconButton icon="save" label="保存" size={24} onTap={undefined} />
      <BarIconButton icon="send" label="发布" size={24} onTap={undefined} />
    </>
  );
  return (
    <Page returnTitle="返回" actions={actions}>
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
        <Section title="封面">
          <RadioOptions label="封面" options={thumbModes} value={thumbMode} onChange={setThumbMode} />
        </Section>
        <DividerWidget />
        <SwitchRow title="轮播图" value={carousel} onChange={setCarousel} />
        <DividerWidget />
        <Section title="关键词" isRequired>
          <ChipsField
            texts={keywords}
            onChange={setKeywords}
            typed={typedKeyword}
            onType={typeKeyword}
            placeholder="请输入关键词"
            addText="添 加"
          />
        </Section>
      </Form>
    </Page>
  );
}
