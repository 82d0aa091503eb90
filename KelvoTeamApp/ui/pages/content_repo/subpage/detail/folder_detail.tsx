import { useState } from 'react';
import { S } from '~/core/src/texts/l10n';
import { EmptyWidget } from '~/core/src/ui/empty_widget';
import { useMyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import { ContentDetailOperation } from './content_detail_operation';
import { DetailPage } from './detail_page';
import { Facts, writtenFacts } from './facts';
import { Tags } from './tags';

/** The folder of the own repository that was tapped last: what it is, and who has changed it. */
export default function FolderDetail() {
  const [folder] = useState(() => useMyContentDataProvider.getState().currentFolder);
  if (!folder) return <EmptyWidget />;
  return (
    <DetailPage
      firstTab={S.documentDetail}
      info={
        <Facts title={folder.alias} facts={[[S.type, '目录'], ...writtenFacts(folder)]}>
          <Tags item={folder} />
        </Facts>
      }
      log={<ContentDetailOperation isFolder id={folder.id} repositoryId={folder.repositoryId} />}
    />
  );
}
