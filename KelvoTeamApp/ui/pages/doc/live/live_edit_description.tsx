import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { useLater } from '~/core/src/ui/motion/use_later';
import { useReveal } from '~/KelvoTeamApp/ui/components/forms/form';
import { FieldTitle } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { EditorToolbar } from '../editor/editor_toolbar';
import { EditorView } from '../editor/editor_view';
import { type Editor, useEditor } from '../editor/use_editor';

const LIMIT = 500;
/** Milliseconds that a keyboard takes to open. */
const KEYBOARD = 500;

/** The description of a broadcast, and how often the user has gone into it. */
export function useDescription(initial: string | undefined): { editor: Editor; visits: number } {
  const [visits, setVisits] = useState(0);
  const editor = useEditor({
    initial,
    onEnter: () => setVisits((count) => count + 1),
    onExceedLimit: () => EventBusUtil.fire('LiveDescriptionExceedLengthLimit'),
  });
  return { editor, visits };
}

/** A text with its toolbar inside a form, which moves to it when one begins to write. */
export function LiveEditDescription({ editor, visits }: ReturnType<typeof useDescription>) {
  const s = useStyles();
  const place = useRef<View>(null);
  const reveal = useReveal();
  const later = useLater();
  const show = useEffectEvent(() => later(KEYBOARD, () => place.current && reveal(place.current)));
  useEffect(() => {
    if (visits > 0) show();
  }, [visits]);
  return (
    <View ref={place}>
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
