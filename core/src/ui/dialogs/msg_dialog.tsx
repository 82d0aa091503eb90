import { ScrollView } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';
import { Dialog } from './dialog';

/** A long message, whole. */
export function MsgDialog({ message }: { message: string }) {
  const s = useStyles();
  return (
    <Dialog>
      <ScrollView style={s.box} contentContainerStyle={s.inside}>
        <Text style={s.message}>{message}</Text>
      </ScrollView>
    </Dialog>
  );
}

const useStyles = makeStyles(({ px, width, colors, text }) => ({
  box: {
    flexGrow: 0,
    width: width - 2 * px(50),
    maxHeight: '80%',
    borderRadius: px(6),
    backgroundColor: colors.surface,
  },
  inside: { padding: px(10) },
  message: text.caption1,
}));
