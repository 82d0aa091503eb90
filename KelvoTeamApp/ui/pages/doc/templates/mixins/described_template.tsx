import { type ComponentProps, type ReactNode, useRef } from 'react';
import { Keyboard, type TextInput, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { AboveKeyboard } from '~/core/src/ui/pages/above_keyboard';
import { closeKeyboardOf } from '~/device/screen/keyboard';
import { Ground } from '~/KelvoTeamApp/ui/components/forms/ground';
import { EditorView } from '../../editor/editor_view';
import { useEditor } from '../../editor/use_editor';
import { DocField, useDocTitle } from './doc_line';
import { DocTemplate } from './doc_mixin';

type Props = Omit<ComponentProps<typeof DocTemplate>, 'title' | 'text'> & {
  titleHint: string;
  /** The pictures or the film. */
  children: ReactNode;
};

/** The page for a manuscript with pictures or a film, and a title and a description below them. */
export function DescribedTemplate({ titleHint, children, ...template }: Props) {
  const s = useStyles();
  const { manuscript } = template;
  const title = useDocTitle(manuscript?.alias);
  const titleField = useRef<TextInput>(null);
  const editor = useEditor({ initial: manuscript?.brief, onEnter: () => titleField.current?.blur() });
  function closeKeyboard() {
    Keyboard.dismiss();
    closeKeyboardOf(editor.page.control.current);
  }
  return (
    <DocTemplate {...template} title={title} text={{ editor, as: 'brief' }}>
      <AboveKeyboard style={s.page}>
        <Ground onTap={closeKeyboard} style={s.media}>
          {children}
        </Ground>
        <DocField ref={titleField} line={title} placeholder={titleHint} style={s.title} />
        <DividerWidget />
        <View style={s.description}>
          <EditorView editor={editor} hint="请输入描述" />
        </View>
      </AboveKeyboard>
    </DocTemplate>
  );
}

const useStyles = makeStyles(({ px }) => ({
  page: { flex: 1 },
  // On a small phone with an open keyboard, the description gets the room.
  media: { flexShrink: 1, overflow: 'hidden' },
  title: { fontSize: px(17.5), fontWeight: '700' },
  description: { flex: 1, minHeight: px(150) },
}));
