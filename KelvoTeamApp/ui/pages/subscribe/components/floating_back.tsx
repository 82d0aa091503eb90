import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { always } from '~/core/src/theme/colors';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ChevronLeftFaIcon } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';

/** The back button of a page that has a picture at the top instead of an app bar. Place it first, for the Tab key. */
export function FloatingBack() {
  const s = useStyles();
  const { top } = useSafeAreaInsets();
  const close = useClose();
  return (
    <Tap label={S.back} style={[s.back, { top: top + 8 }]} onPress={() => close()}>
      <ChevronLeftFaIcon color={always.onFilled} />
    </Tap>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  // Dark enough for a white arrow on any picture.
  back: {
    position: 'absolute',
    zIndex: 1,
    left: 8,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.shade,
  },
}));
