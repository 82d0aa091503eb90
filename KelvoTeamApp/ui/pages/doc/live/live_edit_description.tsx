import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { useRevealed } from '~/KelvoTeamApp/ui/components/forms/form';
import { FieldTitle } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { EditorToolbar } from '../editor/editor_toolbar';
import { EditorView } from '../editor/editor_view';
import type { Editor } from '../editor/use_editor';

const LIMIT = 500;
/** Milliseconds that a keyboard takes to open. */
const KEYBOARD_OPENING = 500;

/** The editor and its toolbar inside the form. The form scrolls to it when the text gets the focus. */
export function LiveEditDescription({ editor }: { editor: Editor }) {
  const s = useStyles();
  const row = useRevealed(editor.visits, KEYBOARD_OPENING);
  return (
    <View ref={row}>
      <View style={s.title}>
        <FieldTitle title={S.videoDescription} />
      </View>
      <View style={s.text}>
        <EditorView editor={editor} hint="请输入视频描述" limit={LIMIT} />
        <EditorToolbar editor={editor} />
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({
  title: { paddingHorizontal: px(16), paddingTop: px(12), paddingBottom: px(8) },
  text: { height: px(300) },
}));
