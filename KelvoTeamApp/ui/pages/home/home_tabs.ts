import type { ComponentType } from 'react';
import type { IconName } from '~/core/src/ui/pictures/icon';

export type TabName = 'subscription' | 'approval' | 'contentRepository' | 'apply' | 'addressBook';
type Tab = { name: TabName; icon: IconName; load: () => Promise<{ default: ComponentType }> };

/** The tabs of the home page. `name` is also the key of the tab's text. */
export const tabs: Tab[] = [
  {
    name: 'subscription',
    icon: 'subscriptions',
    load: () => import('~/KelvoTeamApp/ui/pages/subscribe/subscribe_home'),
  },
  { name: 'approval', icon: 'verified', load: () => import('~/KelvoTeamApp/ui/pages/approval/approval_page') },
  {
    name: 'contentRepository',
    icon: 'description',
    load: () => import('~/KelvoTeamApp/ui/pages/content_repo/content_repo_home'),
  },
  { name: 'apply', icon: 'dashboard', load: () => import('~/KelvoTeamApp/ui/pages/workbench/workbench_home') },
  { name: 'addressBook', icon: 'contacts', load: () => import('~/KelvoTeamApp/ui/pages/contact/contact_home_page') },
];

/** Loads the modules of all tabs, so that the first tap on one needn't wait for them. */
export function loadTabs(): void {
  for (const { load } of tabs) load().catch(() => undefined);
}
