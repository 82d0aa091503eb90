import { S } from '~/core/src/texts/l10n';
import { choose } from '~/core/src/ui/dialogs/choice_sheet';
import { useApprovalListViewMode } from '~/KelvoTeamApp/provider/approval/approval_list_view_mode';

/** Lets the user choose whether the approval home shows lists, a day or a month. */
export async function chooseApprovalViewMode(): Promise<void> {
  const { viewMode, changeViewMode } = useApprovalListViewMode.getState();
  const choices = [
    { value: 'list', label: S.listView },
    { value: 'day', label: S.dayView },
    { value: 'month', label: S.monthView },
  ] as const;
  const chosen = await choose({ choices, chosen: viewMode });
  if (chosen) changeViewMode(chosen);
}
