import { Image } from 'react-native';
import { useClose } from '~/core/src/router/router';
import { Dialog } from '~/core/src/ui/dialogs/dialog';
import { Tap } from '~/core/src/ui/taps/tap';

/** Shows the edited picture. */
export function PreviewDialog({ uri }: { uri: string }) {
  const close = useClose();
  return (
    <Dialog>
      <Tap label="关闭预览" onPress={() => close()}>
        <Image source={{ uri }} resizeMode="contain" style={{ width: 200, height: 200 }} />
      </Tap>
    </Dialog>
  );
}
