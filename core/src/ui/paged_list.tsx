import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useRef } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ListCell } from '~/device/list_cell';
import { EmptyWidget } from './empty_widget';
import { PullToRefresh } from './pull_to_refresh';
import { Tap } from './tap';
import { Text } from './text';
import { RowKey } from './use_once';
import type { PagedRows } from './use_paged_list';

type Props<Row> = {
  list: PagedRows<Row>;
  /** Draws a row. Rows are drawn in recycled places: keep their state with `useRecyclingState`. */
  children: (row: Row, index: number) => ReactElement;
  /** Scrolls with the rows, above them. */
  header?: ReactElement;
  /** Stands in the place of the rows when there are none. */
  empty?: ReactElement;
};

/** A list that draws only the rows near the screen, refreshes by a pull and loads on as one scrolls. */
export function PagedList<Row>({ list, children, header, empty }: Props<Row>) {
  const s = useStyles();
  const { rows, state, asked, keyOf, refresh, loadMore } = list;
  const scroller = useRef<FlashListRef<Row>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another query brings other rows.
  useEffect(() => scroller.current?.scrollToOffset({ offset: 0, animated: false }), [asked]);

  const isOpening = state === 'opening';
  const hasRows = rows.length > 0;
  return (
    <PullToRefresh onRefresh={isOpening ? undefined : refresh}>
      {({ style, ...scrolling }) => (
        <FlashList
          {...scrolling}
          ref={scroller}
          style={isOpening && hasRows ? s.outdated : undefined}
          overrideProps={{ style }}
          data={rows}
          keyExtractor={keyOf}
          CellRendererComponent={ListCell}
          renderItem={({ item, index }) => <RowKey value={keyOf(item)}>{children(item, index)}</RowKey>}
          ListHeaderComponent={header}
          ListEmptyComponent={<NoRows state={state} empty={empty} onRetry={refresh} />}
          ListFooterComponent={hasRows ? <MoreSign state={state} onRetry={loadMore} /> : undefined}
          onEndReached={hasRows ? loadMore : undefined}
          onEndReachedThreshold={1.5}
          contentContainerStyle={s.content}
        />
      )}
    </PullToRefresh>
  );
}

type SignProps = { state: PagedRows<unknown>['state']; onRetry: () => unknown };

function NoRows({ state, empty, onRetry }: SignProps & { empty: ReactElement | undefined }) {
  if (state === 'opening' || state === 'loading') return <EmptyWidget isLoading />;
  if (state === 'failed') return <EmptyWidget text={<Retry onPress={onRetry} />} />;
  return empty ?? <EmptyWidget />;
}

/** Stands where further rows come. */
function MoreSign({ state, onRetry }: SignProps) {
  const s = useStyles();
  return (
    <View style={s.sign}>
      {state === 'loading' && <ActivityIndicator size="small" />}
      {state === 'failed' && <Retry onPress={onRetry} />}
      {state === 'end' && <Text style={s.note}>没有更多数据</Text>}
    </View>
  );
}

function Retry({ onPress }: { onPress: () => unknown }) {
  const s = useStyles();
  return (
    <Tap hitSlop={12} onPress={onPress}>
      <Text style={s.note}>加载失败</Text>
    </Tap>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  // With the sign, as much as the home page's round button covers.
  content: { paddingBottom: 16 },
  outdated: { opacity: 0.4 },
  sign: { height: 60, alignItems: 'center', justifyContent: 'center' },
  note: { color: colors.itemSubTitleColor },
}));
