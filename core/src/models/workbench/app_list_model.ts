import { bool, int, model, text } from '~/core/src/models/model';

/** A tile of the workbench, identified by `name`. */
export class AppModel extends model('AppModel', {
  name: text(),
  description: text(),
  imagePath: text(),
  iconData: int(),
  iconBgColor: int(),
  isSelect: int(),
  sortTimestamp: int(),
  showBadgeNumber: bool(),
  badgeNumber: int(),
  isVisible: bool(),
}) {}
