import { Image } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';

/** Removes a picture or a film. It lies over its upper right corner. */
export function RemoveButton({ label, onRemove }: { label: string; onRemove: () => void }) {
  const s = useStyles();
  return (
    <Tap label={label} onPress={onRemove} style={s.corner}>
      <Image source={img('icons/delete.png')} style={s.cross} />
    </Tap>
  );
}

const useStyles = makeStyles(({ px }) => ({
  // It scales like the picture below it, whose middle must stay free for other taps.
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: px(40),
    height: px(40),
    alignItems: 'flex-end',
    padding: px(4),
  },
  cross: { width: px(22), height: px(22) },
}));
