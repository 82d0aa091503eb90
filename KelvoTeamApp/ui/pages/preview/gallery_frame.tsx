import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { useInView } from '~/core/src/ui/pages/in_view';
import { Pager } from '~/core/src/ui/pages/pager';
import { PreviewBar } from './preview_bar';
import { Status } from './readers/found';

type Props<Item> = {
  items: Item[];
  /** The place of the first one to show. */
  start: number;
  isPicture?: (item: Item) => boolean;
  isShowLine?: boolean;
  onTurn?: () => void;
  children: (item: Item) => ReactNode;
};

/** Pieces side by side, each in its own reader, below their names. */
export function GalleryFrame<Item extends { alias: string | null }>(props: Props<Item>) {
  const { items, start, isPicture, isShowLine, onTurn, children } = props;
  const s = useStyles();
  const [index, setIndex] = useState(start);
  const item = items[index];
  const isOnPicture = item !== undefined && isPicture?.(item) === true;
  const turn = (next: number) => {
    setIndex(next);
    onTurn?.();
  };
  return (
    <View style={[s.page, isOnPicture && s.black]}>
      <PreviewBar title={item?.alias} isOnPicture={isOnPicture} isShowLine={isShowLine} />
      {item ? (
        <Pager
          count={items.length}
          page={index}
          onPage={turn}
          renderPage={(at) => <OnceInView>{children(items[at] as Item)}</OnceInView>}
        />
      ) : (
        <Status text={S.nonsupportFilePreview} />
      )}
    </View>
  );
}

/** The neighbours of a page live already: they neither load nor play before it is their turn. */
function OnceInView({ children }: { children: ReactNode }) {
  const inView = useInView();
  const [wasInView, setWasInView] = useState(inView);
  if (inView && !wasInView) setWasInView(true);
  return wasInView ? children : null;
}

const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.page },
  black: { backgroundColor: colors.behindMedia },
}));
