import { useState } from 'react';
import { View } from 'react-native';
import { useClose } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Dialog } from '~/core/src/ui/dialogs/dialog';
import { Input } from '~/core/src/ui/forms/input';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { useOnce } from '~/core/src/util/one_at_a_time';

type Props = {
  title: string;
  /** What the field starts with, and its hint when it is emptied. */
  initialText: string;
  /** Takes the name; the dialog waits for it, and stays open when it gives false. */
  onConfirm?: (text: string) => unknown;
};

/** Asks for the name of a file or folder. Answers with it, or with nothing when left. */
export function AlertTextFieldDialog({ title, initialText, onConfirm }: Props) {
  const s = useStyles();
  const [text, setText] = useState(initialText);
  const close = useClose();
  const confirm = useOnce(async () => {
    if ((await onConfirm?.(text)) !== false) close(text);
  });
  return (
    <Dialog>
      <View style={s.box}>
        <Text role="heading" style={s.title}>
          {title}
        </Text>
        <View style={s.input}>
          <Text style={s.name}>名称</Text>
          <Input
            aria-label="名称"
            autoFocus
            enterKeyHint="done"
            value={text}
            onChangeText={setText}
            onSubmitEditing={confirm}
            maxLength={Math.max(20, initialText.length)}
            placeholder={initialText}
            placeholderTextColor="#999999"
            style={s.field}
          />
        </View>
        <View style={s.buttons}>
          <Tap style={s.button} onPress={() => close()}>
            <Text style={s.label}>取消</Text>
          </Tap>
          <Tap style={s.button} onPress={confirm}>
            <Text style={s.label}>确定</Text>
          </Tap>
        </View>
      </View>
    </Dialog>
  );
}

const useStyles = makeStyles(({ px, colors, text, scale, isDarkMode }) => ({
  box: { width: px(326), paddingHorizontal: px(16), borderRadius: px(4), backgroundColor: colors.surface },
  title: { ...text.headline2, marginTop: px(16), marginBottom: px(12), fontWeight: '500', textAlign: 'center' },
  input: {
    height: scale(px(70)),
    paddingTop: px(12),
    paddingHorizontal: px(12),
    borderRadius: px(3),
    borderBottomWidth: px(2),
    borderColor: colors.secondaryVariant,
    backgroundColor: isDarkMode ? '#FFFFFF14' : '#F0F5F6',
  },
  name: { ...text.caption4, color: colors.secondaryVariant },
  field: { flex: 1, color: colors.onSurface },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: px(22), paddingVertical: px(14) },
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  label: { ...text.headline3, color: colors.secondaryVariant },
}));
