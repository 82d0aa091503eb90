import { useState } from 'react';
import { View } from 'react-native';
import { showDialog, useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Input } from '~/core/src/ui/forms/input';
import { WordButton } from '~/core/src/ui/taps/buttons';
import { Text } from '~/core/src/ui/text';
import { Dialog } from './dialog';

const LONGEST = 100;

/** Asks why something is rejected. The reason may be empty; undefined when the user turns away. */
export const askReason = (typed = ''): Promise<string | undefined> => showDialog<string>(<TFDialog typed={typed} />);

function TFDialog({ typed }: { typed: string }) {
  const s = useStyles();
  const [reason, setReason] = useState(typed);
  const [isFocused, setFocused] = useState(true);
  const close = useClose();
  return (
    <Dialog>
      <View style={s.box}>
        <View style={[s.field, isFocused && s.focused]}>
          <Text style={s.label}>驳回意见</Text>
          <Input
            aria-label="驳回意见"
            autoFocus
            multiline
            numberOfLines={4}
            maxLength={LONGEST}
            placeholder={S.inputRejectReason}
            style={s.input}
            value={reason}
            onChangeText={setReason}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
          />
        </View>
        <Text style={s.counter}>{`${reason.length}/${LONGEST}`}</Text>
        <View style={s.actions}>
          <WordButton width={50} height={61} text="取消" onPressed={() => close()} />
          <WordButton width={50} height={61} text="确定" onPressed={() => close(reason)} />
        </View>
      </View>
    </Dialog>
  );
}

const useStyles = makeStyles(({ px, colors, text, scale }) => ({
  box: {
    width: px(310),
    paddingHorizontal: px(25),
    paddingTop: px(28),
    borderRadius: px(10),
    backgroundColor: colors.surface,
  },
  field: { padding: 1, borderWidth: px(1), borderRadius: px(5), borderColor: '#979797' },
  focused: {
    padding: 0,
    borderWidth: px(2),
    borderRadius: px(4),
    borderColor: colors.secondaryVariant,
  },
  label: {
    position: 'absolute',
    top: px(-11),
    left: px(10),
    paddingHorizontal: px(4),
    ...text.caption4,
    color: colors.secondaryVariant,
    backgroundColor: colors.surface,
  },
  input: {
    height: scale(px(84)),
    lineHeight: px(21),
    marginTop: px(12),
    marginBottom: px(6),
    marginHorizontal: px(12),
    textAlignVertical: 'top',
  },
  counter: { ...text.caption5, alignSelf: 'flex-end', paddingTop: px(6), color: colors.itemSubTitleColor },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: px(20) },
}));
