import { useState } from 'react';
import { S } from '~/core/src/texts/l10n';
import { useMyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import { textType } from '~/KelvoTeamApp/ui/components/pictures/content_icons';
import { ContentDetailOperation } from './content_detail_operation';
import { DetailPage, NoDetails } from './detail_page';
import { Facts, writtenFacts } from './facts';
import { Tags } from './tags';

/** The details of the folder whose menu was opened last. */
export default function FolderDetail() {
  const [folder] = useState(() => useMyContentDataProvider.getState().currentFolder);
  if (!folder) return <NoDetails />;
  return (
    <DetailPage
      firstTab="目录详情"
      info={
        <Facts title={folder.alias} facts={[[S.type, textType({ catalog: 'folder' })], ...writtenFacts(folder)]}>
          <Tags item={folder} />
        </Facts>
      }
      log={<ContentDetailOperation isFolder id={folder.id} repositoryId={folder.repositoryId} />}
    />
  );
}
