import { useLook } from '~/core/src/theme/look';
import { type IconName, IconWidget } from '~/core/src/ui/icon';
import { Tap } from '~/core/src/ui/tap';
import { Application } from '~/KelvoTeamApp/routers/application';
import { chooseApprovalViewMode } from '~/KelvoTeamApp/ui/pages/approval/components/approval_home/approval_view_mode_bottom_sheet';
import type { tabs } from './home_tabs';

/** What a tab's bar offers besides the search. */
export function HomeTabAction({ tab }: { tab: (typeof tabs)[number]['name'] }) {
  const catalogue = () => Application.push('/subscribe-subscribeConfigListPage');
  if (tab === 'subscription') return <Action icon="plus" label="添加订阅" onPress={catalogue} />;
  return tab === 'approval' ? <Action icon="calendar" label="切换视图" onPress={chooseApprovalViewMode} /> : null;
}

function Action({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => unknown }) {
  const { px } = useLook();
  return (
    <Tap label={label} hitSlop={13} style={{ marginRight: px(20) }} onPress={onPress}>
      <IconWidget icon={icon} size={px(18)} />
    </Tap>
  );
}
