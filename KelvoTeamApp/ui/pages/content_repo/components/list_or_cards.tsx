import { useMyContentListShowMode } from '~/KelvoTeamApp/provider/content_repo/my_content_list_show_mode';
import { ChangeListOrCardButton } from '~/KelvoTeamApp/ui/components/icon_buttons';

/** Switches all lists of the content repository between rows and cards. */
export function ListOrCards() {
  const { modeStatus, changeModeStatus } = useMyContentListShowMode();
  return <ChangeListOrCardButton isCard={modeStatus} onTap={changeModeStatus} />;
}
