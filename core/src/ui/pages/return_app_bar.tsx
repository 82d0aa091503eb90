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
  /** A text, or something that takes its place. */
  title?: ReactNode;
  /** Stands beside the chevron. */
  returnTitle?: string;
  /** Takes the place of closing the page. */
  returnTapCallback?: () => unknown;
  /** Takes the place of the whole back control. */
  leading?: ReactNode;
  actions?: ReactNode;
  backgroundColor?: string;
  /** Of the chevron, where the bar has a colour of its own. */
  color?: string;
  isShowLine?: boolean;
  /** Told that the page is being left, before it closes. */
  onLeave?: () => void;
};

/** The bar of nearly every page: the way back and the title. */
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
