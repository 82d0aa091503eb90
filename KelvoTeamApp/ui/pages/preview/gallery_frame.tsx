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
  /** The index of the item to show first. */
  start: number;
  isPicture?: (item: Item) => boolean;
  isShowLine?: boolean;
  /** Called when the user swipes to another item. */
  onTurn?: () => void;
  children: (item: Item) => ReactNode;
};

/** Shows one item at a time, with its name above. The user swipes to the others. */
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

/** The pager also mounts the neighbours of the visible page. Their readers must not load or play until they are visible. */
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
