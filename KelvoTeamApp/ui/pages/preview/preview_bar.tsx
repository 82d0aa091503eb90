import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { always } from '~/core/src/theme/colors';
import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { AppBar } from '~/core/src/ui/pages/app_bar';
import { ChevronLeftFaIcon } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';

type Props = {
  title: string | null | undefined;
  /** Uses white text on black. */
  isOnPicture?: boolean;
  isShowLine?: boolean;
};

/** The bar of a preview: the back button and the title in one line. */
export function PreviewBar({ title, isOnPicture = false, isShowLine }: Props) {
  const s = useStyles();
  const close = useClose();
  const [color, backgroundColor] = isOnPicture ? [always.onFilled, always.behindMedia] : [];
  return (
    <AppBar isShowLine={isShowLine} backgroundColor={backgroundColor}>
      <Tap label={S.back} style={s.back} onPress={() => close()}>
        <ChevronLeftFaIcon color={color} />
      </Tap>
      <Text role="heading" numberOfLines={1} style={[s.title, color ? { color } : null]}>
        {title}
      </Text>
    </AppBar>
  );
}

const useStyles = makeStyles(
  ({ px, text }) => ({
    back: { paddingHorizontal: px(12), height: '100%', justifyContent: 'center' },
    title: { ...text.headline2, flex: 1, paddingRight: px(16) },
  }),
  IN_BARS,
);
