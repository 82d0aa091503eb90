import { makeStyles } from '~/core/src/theme/make_styles';
import { type IconName, IconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Application } from '~/KelvoTeamApp/routers/application';
import { chooseApprovalViewMode } from '~/KelvoTeamApp/ui/pages/approval/components/approval_home/approval_view_mode_bottom_sheet';
import type { TabName } from './home_tabs';

/** The button that a tab has in the app bar, beside the search. */
export function HomeTabAction({ tab }: { tab: TabName }) {
  const catalogue = () => Application.push('/subscribe-subscribeConfigListPage');
  if (tab === 'subscription') return <Action icon="plus" label="添加订阅" onPress={catalogue} />;
  return tab === 'approval' ? <Action icon="calendar" label="切换视图" onPress={chooseApprovalViewMode} /> : null;
}

function Action({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => unknown }) {
  const s = useStyles();
  return (
    <Tap label={label} style={s.action} onPress={onPress}>
      <IconWidget icon={icon} size={18} />
    </Tap>
  );
}

const useStyles = makeStyles(({ px }) => ({
  // The negative margins make the touch area larger than the space that it takes in the bar.
  action: { height: 44, justifyContent: 'center', paddingHorizontal: 12, marginLeft: -12, marginRight: px(20) - 12 },
}));
