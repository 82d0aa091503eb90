import { useState } from 'react';
import { S } from '~/core/src/texts/l10n';
import { textType } from '~/core/src/ui/content_icons';
import { useMyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import { ContentDetailOperation } from './content_detail_operation';
import { DetailPage, NoDetails } from './detail_page';
import { Facts, writtenFacts } from './facts';
import { PublishHistory } from './publish_history';
import { Tags } from './tags';

/** The file of the own repository that was tapped last: what it is, and who has changed it. */
export default function ContentDetail() {
  const [file] = useState(() => useMyContentDataProvider.getState().currentData);
  if (!file) return <NoDetails />;
  return (
    <DetailPage
      firstTab={S.documentDetail}
      info={
        <Facts title={file.alias} facts={[[S.type, textType(file)], ...writtenFacts(file)]}>
          <Tags item={file} />
          {file.catalog === 'doc' && <PublishHistory manuscript={file} />}
        </Facts>
      }
      log={<ContentDetailOperation id={file.id} repositoryId={file.repositoryId} />}
    />
  );
}
