import type { ComponentProps } from 'react';
import { FlatList } from 'react-native';
import { useListEnd } from '~/core/src/ui/lists/list_end';
import { NoAnswer } from '~/core/src/ui/loading/no_answer';
import type { Answer } from '~/core/src/ui/loading/use_reply';
import { Page } from '~/core/src/ui/pages/page';
import { DestinationRow } from '~/KelvoTeamApp/ui/components/lists/destination_row';

type Props = {
  title: string;
  reply: Answer<unknown> | undefined;
  rows: ComponentProps<typeof DestinationRow>[];
};

/** A page on the way to a publish destination: a list of libraries or channels to open. */
export function DestinationPage({ title, reply, rows }: Props) {
  return (
    <Page title={title}>
      <FlatList
        data={rows}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <DestinationRow {...item} />}
        ListEmptyComponent={<NoAnswer reply={reply} />}
        contentContainerStyle={useListEnd()}
      />
    </Page>
  );
}
