import type { ComponentProps } from 'react';
import { FlatList } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { EmptyWidget } from '~/core/src/ui/empty_widget';
import { Page } from '~/core/src/ui/page';
import { DestinationRow } from './destination_row';

type Props = {
  title: string;
  isLoading: boolean;
  rows: ComponentProps<typeof DestinationRow>[];
};

/** One step on the way to a publish destination. */
export function DestinationPage({ title, isLoading, rows }: Props) {
  const s = useStyles();
  return (
    <Page title={title}>
      <FlatList
        data={rows}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <DestinationRow {...item} />}
        ListEmptyComponent={<EmptyWidget isLoading={isLoading} />}
        contentContainerStyle={s.rows}
      />
    </Page>
  );
}

const useStyles = makeStyles(({ px }) => ({
  rows: { paddingBottom: px(24) },
}));
