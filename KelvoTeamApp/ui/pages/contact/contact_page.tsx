import { S } from '~/core/src/texts/l10n';
import { Page } from '~/core/src/ui/page';
import ContactHomePage from './contact_home_page';

/** The contacts as a page of their own. */
export default function ContactPage() {
  return (
    <Page title={S.addressBook}>
      <ContactHomePage />
    </Page>
  );
}
