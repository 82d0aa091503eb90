import type { ComponentProps } from 'react';
import { FlatList, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { EmptyWidget } from '~/core/src/ui/empty_widget';
import { ReturnAppBar } from '~/KelvoTeamApp/ui/components/return_app_bar';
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
    <View style={s.page}>
      <ReturnAppBar title={title} />
      <FlatList
        data={rows}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <DestinationRow {...item} />}
        ListEmptyComponent={<EmptyWidget isLoading={isLoading} />}
        contentContainerStyle={s.rows}
      />
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  page: { flex: 1, backgroundColor: colors.page },
  rows: { paddingBottom: px(24) },
}));
