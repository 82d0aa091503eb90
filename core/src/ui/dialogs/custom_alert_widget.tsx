import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Dialog, DialogCard } from './dialog';

type Props = {
  title?: string | undefined;
  children?: ReactNode;
  /** The buttons at the bottom. */
  actions: { text: string; onPress: () => unknown }[];
};

/** The app's alert dialog: a title, further content such as a text field, and buttons. */
export function CustomAlertWidget({ title, children, actions }: Props) {
  const s = useStyles();
  return (
    <Dialog>
      <DialogCard>
        <ScrollView style={s.scroll} contentContainerStyle={s.content} keyboardShouldPersistTaps="handled">
          {title ? (
            <Text role="heading" style={s.title}>
              {title}
            </Text>
          ) : null}
          {children}
        </ScrollView>
        <View style={s.actions}>
          {actions.map(({ text, onPress }) => (
            <Tap key={text} style={s.action} onPress={onPress}>
              <Text style={s.label}>{text}</Text>
            </Tap>
          ))}
        </View>
      </DialogCard>
    </Dialog>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  scroll: { flexGrow: 0 },
  content: { gap: px(16), paddingHorizontal: px(20), paddingTop: px(20), paddingBottom: px(8) },
  title: { ...text.headline2, lineHeight: px(24), fontWeight: '500' },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', padding: px(8) },
  action: { minWidth: 64, minHeight: 44, paddingHorizontal: px(12), alignItems: 'center', justifyContent: 'center' },
  label: { ...text.bodyText2, fontWeight: '500', color: colors.secondaryVariant },
}));
