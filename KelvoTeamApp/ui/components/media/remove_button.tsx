import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/icon';
import { Tap } from '~/core/src/ui/tap';

/** Takes a picture or a film out again, from the upper right corner of its place. */
export function RemoveButton({ label, onRemove }: { label: string; onRemove: () => void }) {
  const s = useStyles();
  return (
    <Tap label={label} onPress={onRemove} style={s.corner}>
      <View style={s.disc}>
        <FaIconWidget icon="close" size={12} color="#FFFFFF" />
      </View>
    </Tap>
  );
}

const useStyles = makeStyles(({ px }) => ({
  corner: { position: 'absolute', top: 0, right: 0, width: 44, height: 44, alignItems: 'flex-end', padding: px(4) },
  disc: {
    width: px(23),
    height: px(23),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px(12),
    backgroundColor: '#0000008C',
  },
}));
