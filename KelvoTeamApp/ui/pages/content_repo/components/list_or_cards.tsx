import { useMyContentListShowMode } from '~/KelvoTeamApp/provider/content_repo/my_content_list_show_mode';
import { ChangeListOrCardButton } from '~/KelvoTeamApp/ui/components/icon_buttons';

/** Draws all lists of the content repository as rows or as cards. */
export function ListOrCards() {
  const { modeStatus, changeModeStatus } = useMyContentListShowMode();
  return <ChangeListOrCardButton isCard={modeStatus} onTap={changeModeStatus} />;
}
