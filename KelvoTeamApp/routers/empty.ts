/** For routes whose page shows nothing. */
export const empty = () => import('~/KelvoTeamApp/ui/pages/empty_page');
