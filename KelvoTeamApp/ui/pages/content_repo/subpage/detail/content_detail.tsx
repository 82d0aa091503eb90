import { useState } from 'react';
import { S } from '~/core/src/texts/l10n';
import { useMyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import { textType } from '~/KelvoTeamApp/ui/components/pictures/content_icons';
import { ContentDetailOperation } from './content_detail_operation';
import { DetailPage, NoDetails } from './detail_page';
import { Facts, writtenFacts } from './facts';
import { PublishHistory } from './publish_history';
import { Tags } from './tags';

/** The details of the file whose menu was opened last. */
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
