import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { AboveKeyboard } from '~/core/src/ui/pages/above_keyboard';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { EditorToolbar } from '../editor/editor_toolbar';
import { EditorView } from '../editor/editor_view';
import { useEditor } from '../editor/use_editor';
import { DocField, useDocTitle } from './mixins/doc_line';
import { DocTemplate } from './mixins/doc_mixin';
import { type Loaded, LoadedManuscript } from './mixins/loaded_manuscript';

/** The page for an article: a title and a text with pictures. */
export default function DocNews(from: PageProps<'/doc-news'>) {
  return <LoadedManuscript {...from}>{(loaded) => <Article {...loaded} />}</LoadedManuscript>;
}

function Article(loaded: Loaded) {
  const { manuscript } = loaded;
  const s = useStyles();
  const title = useDocTitle(manuscript?.alias);
  const titleField = useRef<TextInput>(null);
  const [isInTitle, setInTitle] = useState(false);
  const editor = useEditor({ initial: manuscript?.payloadHtml, onEnter: () => titleField.current?.blur() });
  return (
    <DocTemplate {...loaded} series="imagetext" title={title} text={{ editor, as: 'payload' }}>
      <AboveKeyboard style={s.page}>
        <DocField
          ref={titleField}
          line={title}
          placeholder="请输入标题"
          style={s.title}
          // On a small phone with an open keyboard, a long title would leave no room for the text.
          maxHeight="30%"
          onFocus={() => setInTitle(true)}
          onBlur={() => setInTitle(false)}
        />
        <EditorView editor={editor} hint="请输入正文" />
        <EditorToolbar editor={editor} isHidden={isInTitle} />
      </AboveKeyboard>
    </DocTemplate>
  );
}

const useStyles = makeStyles(({ px }) => ({
  page: { flex: 1 },
  // On small phones, too, it must be larger than the text below, which has 16.
  title: { fontSize: Math.max(18, px(17.5)), fontWeight: '500' },
}));
