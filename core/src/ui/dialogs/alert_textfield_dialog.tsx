import { useState } from 'react';
import { View } from 'react-native';
import { showDialog, useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Input } from '~/core/src/ui/forms/input';
import { Text } from '~/core/src/ui/text';
import { useOnce } from '~/core/src/util/one_at_a_time';
import { CustomAlertWidget } from './custom_alert_widget';

/** Asks why the item `name` is rejected. The reason may be empty. Resolves to undefined if the user cancels. */
export const askReason = (
  name: string | null,
  typed = '',
  onTyped?: (text: string) => void,
): Promise<string | undefined> =>
  showDialog<string>(
    <AlertTextFieldDialog
      title={name ?? ''}
      label="驳回意见"
      initialText={typed}
      hint={S.inputRejectReason}
      longest={100}
      isLong
      onTyped={onTyped}
    />,
  );

type Props = {
  title?: string;
  label?: string;
  initialText: string;
  /** The initial text is only a proposal. It is selected, so that typing replaces it. */
  isProposal?: boolean;
  hint?: string;
  longest?: number;
  /** Shows several lines, and the number of characters. */
  isLong?: boolean;
  onTyped?: (text: string) => void;
  /** Called with the text. The dialog waits for its promise, and stays open if it gives false. */
  onConfirm?: (text: string) => unknown;
};

/** Asks for a text, by default the name of a file or folder. Resolves to it, or to undefined if the user cancels. */
export function AlertTextFieldDialog({
  title,
  label = '名称',
  initialText,
  isProposal = false,
  hint = initialText,
  longest = Math.max(20, initialText.length),
  isLong = false,
  onTyped,
  onConfirm,
}: Props) {
  const s = useStyles();
  const [text, setText] = useState(initialText);
  // iOS ignores `selectTextOnFocus` in a field with `autoFocus`.
  const [selection, setSelection] = useState(isProposal ? { start: 0, end: initialText.length } : undefined);
  const close = useClose<string>();
  const confirm = useOnce(async () => {
    if ((await onConfirm?.(text)) !== false) close(text);
  });
  return (
    <CustomAlertWidget
      title={title}
      actions={[
        { text: S.cancel, onPress: () => close() },
        { text: S.confirm, onPress: confirm },
      ]}
    >
      <View style={s.field}>
        <View style={s.head}>
          <Text style={s.label}>{label}</Text>
          {isLong ? <Text style={s.count}>{`${text.length}/${longest}`}</Text> : null}
        </View>
        <Input
          aria-label={label}
          autoFocus
          selectTextOnFocus={isProposal}
          selection={selection}
          onSelectionChange={() => setSelection(undefined)}
          {...(isLong ? { multiline: true } : { enterKeyHint: 'done', onSubmitEditing: confirm })}
          value={text}
          onChangeText={(typed) => {
            setText(typed);
            onTyped?.(typed);
          }}
          maxLength={longest}
          placeholder={hint}
          style={isLong ? s.lines : s.line}
        />
      </View>
    </CustomAlertWidget>
  );
}

const useStyles = makeStyles(({ px, colors, text, scale }) => ({
  field: {
    gap: px(4),
    paddingHorizontal: px(12),
    paddingTop: px(10),
    borderWidth: 1,
    borderRadius: px(4),
    borderColor: colors.secondaryVariant,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { ...text.caption4, color: colors.secondaryVariant },
  count: { ...text.caption4, color: colors.itemSubTitleColor },
  line: { height: scale(px(36)) },
  lines: { height: scale(px(88)), lineHeight: px(21), textAlignVertical: 'top' },
}));
