import { parseObject, writeJson } from '~/core/src/models/json';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { Form } from '~/KelvoTeamApp/ui/components/forms/form';
import { DocField, required, useDocLine, useDocTitle } from './mixins/doc_line';
import { DocTemplate } from './mixins/doc_mixin';
import { type Loaded, LoadedManuscript } from './mixins/loaded_manuscript';

/** The page for a manuscript that leads to a web page. */
export default function DocH5New(from: PageProps<'/doc-h5-new'>) {
  return <LoadedManuscript {...from}>{(loaded) => <H5Form {...loaded} />}</LoadedManuscript>;
}

const textAt = (value: unknown) => (typeof value === 'string' ? value : undefined);

function addressProblem(address: string) {
  if (!address) return '地址不能为空';
  return address.startsWith('http') ? undefined : '地址无效';
}

function H5Form(loaded: Loaded) {
  const { manuscript } = loaded;
  const stored = parseObject(manuscript?.payload);
  const title = useDocTitle(manuscript?.alias);
  const url = useDocLine(textAt(stored?.['real_url']), undefined, addressProblem);
  const source = useDocLine(textAt(stored?.['source']), 20, required('来源不能为空'));
  const payload = writeJson({ ...stored, real_url: url.value, source: source.value });
  return (
    <DocTemplate {...loaded} series="h5" title={title} lines={[url, source]} content={{ payload }}>
      <Form>
        <DocField line={title} placeholder="请输入H5标题" isHeadline />
        <DocField line={url} placeholder="请输入地址" inputMode="url" autoCapitalize="none" autoCorrect={false} />
        <DocField line={source} placeholder="请输入来源" />
      </Form>
    </DocTemplate>
  );
}
