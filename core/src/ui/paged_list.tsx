import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useRef } from 'react';
import { ActivityIndicator, Pressable, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ListCell } from '~/device/list_cell';
import { EmptyWidget } from './empty_widget';
import { PullToRefresh } from './pull_to_refresh';
import { Text } from './text';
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
  const { rows, keyOf, state, asked, refresh, loadMore } = list;
  const scroller = useRef<FlashListRef<Row>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another query brings other rows.
  useEffect(() => scroller.current?.scrollToOffset({ offset: 0, animated: false }), [asked]);
  return (
    <PullToRefresh onRefresh={refresh}>
      {({ style, ...scrolling }) => (
        <FlashList
          {...scrolling}
          ref={scroller}
          overrideProps={{ style }}
          data={rows}
          keyExtractor={keyOf}
          CellRendererComponent={ListCell}
          renderItem={({ item, index }) => children(item, index)}
          ListHeaderComponent={header}
          ListEmptyComponent={state === 'loading' ? <EmptyWidget status={0} /> : (empty ?? <EmptyWidget status={1} />)}
          ListFooterComponent={rows.length > 0 ? <Footer state={state} onRetry={loadMore} /> : undefined}
          onEndReached={rows.length > 0 ? loadMore : undefined}
          onEndReachedThreshold={1.5}
          contentContainerStyle={s.content}
        />
      )}
    </PullToRefresh>
  );
}

/** What follows the last row. */
function Footer({ state, onRetry }: { state: PagedRows<unknown>['state']; onRetry: () => void }) {
  const s = useStyles();
  return (
    <View style={s.footer}>
      {state === 'loading' && <ActivityIndicator size="small" />}
      {state === 'failed' && (
        <Pressable role="button" hitSlop={12} onPress={onRetry}>
          <Text style={s.note}>加载失败</Text>
        </Pressable>
      )}
      {state === 'end' && <Text style={s.note}>没有更多数据</Text>}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  content: { paddingBottom: 8 },
  footer: { height: 60, alignItems: 'center', justifyContent: 'center' },
  note: { color: colors.itemSubTitleColor },
}));
