import { S } from '~/core/src/texts/l10n';
import { Page } from '~/core/src/ui/page';
import ContentRepoHome from './content_repo_home';

/** The content repository as a page of its own. */
export default function ContentRepoPage() {
  return (
    <Page title={S.contentRepository}>
      <ContentRepoHome />
    </Page>
  );
}
