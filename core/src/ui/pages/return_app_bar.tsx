import type { ReactNode } from 'react';
import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ChevronLeftFaIcon } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { AppBar, AppBarTitle } from './app_bar';

type Props = {
  /** A text, or a component that replaces it. */
  title?: ReactNode;
  /** Text beside the chevron. */
  returnTitle?: string;
  /** Called instead of closing the page. */
  returnTapCallback?: () => unknown;
  /** Replaces the whole back button. */
  leading?: ReactNode;
  actions?: ReactNode;
  backgroundColor?: string;
  /** The colour of the chevron, for a bar with its own `backgroundColor`. */
  color?: string;
  isShowLine?: boolean;
  /** Called before the back button closes the page. */
  onLeave?: () => void;
};

/** The app bar of most pages: the back button and the title. */
export function ReturnAppBar({ title, returnTitle, returnTapCallback, leading, color, onLeave, ...bar }: Props) {
  const s = useStyles();
  const close = useClose();
  const back = () => {
    onLeave?.();
    close();
  };
  return (
    <AppBar
      {...bar}
      title={typeof title === 'string' ? <AppBarTitle title={title} /> : title}
      leading={
        leading ?? (
          <Tap label={S.back} onPress={returnTapCallback ?? back} style={[s.back, returnTitle === undefined && s.wide]}>
            <ChevronLeftFaIcon color={color} />
            {returnTitle ? <Text style={s.returnTitle}>{returnTitle}</Text> : null}
          </Tap>
        )
      }
    />
  );
}

const useStyles = makeStyles(
  ({ px, text }) => ({
    back: { height: 44, flexDirection: 'row', alignItems: 'center', gap: px(5), paddingLeft: px(12) },
    wide: { width: px(80) },
    returnTitle: text.headline2,
  }),
  IN_BARS,
);
