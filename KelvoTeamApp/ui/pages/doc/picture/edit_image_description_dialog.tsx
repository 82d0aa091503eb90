import { useState } from 'react';
import { View } from 'react-native';
import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Dialog, DialogCard } from '~/core/src/ui/dialogs/dialog';
import { Input } from '~/core/src/ui/forms/input';
import { BackgroundBtn, BorderButton } from '~/core/src/ui/taps/buttons';

/** A field for the description of a picture. The description is not saved anywhere yet. */
export function EditImageDescriptionDialog() {
  const s = useStyles();
  const close = useClose();
  const [text, setText] = useState('');
  return (
    <Dialog barrierColor="transparent">
      <DialogCard style={s.box}>
        <Input
          autoFocus
          placeholder="添加描述......"
          maxLength={200}
          value={text}
          onChangeText={setText}
          style={s.field}
        />
        <View style={s.buttons}>
          <BorderButton text={S.cancel} width={72} onPressed={() => close()} />
          <BackgroundBtn text={S.confirm} width={72} />
        </View>
      </DialogCard>
    </Dialog>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  box: {
    minHeight: px(194),
    justifyContent: 'space-between',
    padding: px(16),
    boxShadow: `0 2px 12px ${colors.shadow}`,
  },
  field: { minHeight: 44 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: px(20) },
}));
