import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { AppBar, AppBarTitle } from '~/core/src/ui/pages/app_bar';
import { TextAvatar, UserAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { Tap } from '~/core/src/ui/taps/tap';
import { Application } from '~/KelvoTeamApp/routers/application';
import { useAccount } from '~/KelvoTeamApp/util/account';
import { withScheme } from '~/KelvoTeamApp/util/string_wechat_util';
import { PersonalSetDialog } from '../dialog/personal_set_dialog';
import { SearchButton } from '../icon_buttons';

type Props = {
  title?: string;
  /** Shown beside the search button. */
  extraAction?: ReactNode;
};

/** The bar of the home page's tabs. */
export function HomeAppbar({ title, extraAction }: Props) {
  const s = useStyles();
  return (
    <AppBar
      leading={
        <View style={s.left}>
          {extraAction}
          <SearchButton isHome />
        </View>
      }
      title={<AppBarTitle title={title} />}
      actions={<AppBarMe />}
    />
  );
}

/** The signed-in user's picture. It opens the personal menu. */
function AppBarMe() {
  const s = useStyles();
  const url = withScheme(useAccount().avatar);
  return (
    <Tap label="我" onPress={() => Application.show(<PersonalSetDialog />)} style={s.me}>
      {url ? <UserAvatarWidget url={url} size={31} /> : <TextAvatar name="我" size={31} />}
    </Tap>
  );
}

const useStyles = makeStyles(({ px }) => ({
  left: { flexDirection: 'row', alignItems: 'center', paddingLeft: px(18) },
  me: { paddingVertical: 8, paddingLeft: 14, paddingRight: px(18) },
}));
