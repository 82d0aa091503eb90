import { ScrollView } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';
import { Dialog, DialogCard } from './dialog';

/** Shows a long message in full. */
export function MsgDialog({ message }: { message: string }) {
  const s = useStyles();
  return (
    <Dialog>
      <DialogCard>
        <ScrollView contentContainerStyle={s.inside}>
          <Text style={s.message}>{message}</Text>
        </ScrollView>
      </DialogCard>
    </Dialog>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  inside: { padding: px(20) },
  message: text.bodyText1,
}));
