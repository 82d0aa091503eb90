/** Stands in a route table for a page that shows nothing. */
export const empty = () => import('~/KelvoTeamApp/ui/pages/empty_page');
