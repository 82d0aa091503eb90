import { page, value } from '~/core/src/router/route_table';

export const personalRoutes = {
  '/personalInfo': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_home')),
  '/personalInfo-verifyPhone': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_verify_phone')),
  '/personalInfo-account': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_account_set')),
  '/personalInfo-changePhone': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_change_phone')),
  // Returns "刷新" if the name was changed.
  '/personalInfo-name': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_name'), {}, value<string>()),
  '/personalInfo-setNewPw': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_set_newpw'), {
    tel: value<string>(),
    verify_code: value<string>(),
  }),
  '/personalInfo-clear': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_clear')),
  '/personalInfo-theme': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_theme')),
  '/personalInfo-authentication': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_authentication')),
  '/personalInfo-privacy': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_privacy')),
  '/personalInfo-font': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_font')),
  '/personalInfo-help': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_help')),
};
