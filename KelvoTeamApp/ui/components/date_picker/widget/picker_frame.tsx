import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BackgroundBtn, BorderButton } from '~/core/src/ui/taps/buttons';

type Props = { onCancel: (() => void) | undefined; onConfirm: () => void; children: ReactNode };

/** Wheels side by side, with two buttons below. Each button calls its callback and then closes the sheet. */
export function PickerFrame({ onCancel, onConfirm, children }: Props) {
  const s = useStyles();
  const close = useClose();
  const thenClose = (callback?: () => void) => () => {
    callback?.();
    close();
  };
  const button = { width: 158, height: 42, fontWeight: '500' } as const;
  return (
    <View>
      <View style={s.wheels}>{children}</View>
      <View style={s.buttons}>
        <BorderButton {...button} text={S.cancel} borderWidth={1} onPressed={thenClose(onCancel)} />
        <BackgroundBtn {...button} text={S.sure} onPressed={thenClose(onConfirm)} />
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({
  wheels: { height: 210, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8 },
  buttons: {
    minHeight: 44,
    paddingHorizontal: px(24),
    paddingBottom: 12,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
}));
