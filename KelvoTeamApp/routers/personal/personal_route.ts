import { page, value } from '~/core/src/services/ui/route_table';
import { empty } from '../empty';

export const personalRoutes = {
  '/personalInfo': page(empty),
  '/personalInfo-verifyPhone': page(empty),
  '/personalInfo-account': page(empty),
  '/personalInfo-changePhone': page(empty),
  // Answers "刷新" when the name was changed.
  '/personalInfo-name': page(empty, {}, value<string>()),
  '/personalInfo-setNewPw': page(empty, { tel: value<string>(), verify_code: value<string>() }),
  '/personalInfo-clear': page(empty),
  '/personalInfo-theme': page(empty),
  '/personalInfo-authentication': page(empty),
  '/personalInfo-privacy': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_privacy')),
  '/personalInfo-font': page(empty),
  '/personalInfo-help': page(() => import('~/KelvoTeamApp/ui/pages/personal/personal_help')),
};
