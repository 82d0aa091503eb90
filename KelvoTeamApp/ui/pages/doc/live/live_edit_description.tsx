import { useState } from 'react';
import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { useRevealed } from '~/KelvoTeamApp/ui/components/forms/form';
import { FieldTitle } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { EditorToolbar } from '../editor/editor_toolbar';
import { EditorView } from '../editor/editor_view';
import { type Editor, useEditor } from '../editor/use_editor';

const LIMIT = 500;
/** Milliseconds that a keyboard takes to open. */
const KEYBOARD_OPENING = 500;

/** The description of a broadcast. `visits` counts how often the text has got the focus. */
export function useDescription(initial: string | undefined): { editor: Editor; visits: number } {
  const [visits, setVisits] = useState(0);
  const editor = useEditor({
    initial,
    onEnter: () => setVisits((count) => count + 1),
    onExceedLimit: () => EventBusUtil.fire('LiveDescriptionExceedLengthLimit'),
  });
  return { editor, visits };
}

/** The editor and its toolbar inside the form. The form scrolls to it when the text gets the focus. */
export function LiveEditDescription({ editor, visits }: ReturnType<typeof useDescription>) {
  const s = useStyles();
  const row = useRevealed(visits, KEYBOARD_OPENING);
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
