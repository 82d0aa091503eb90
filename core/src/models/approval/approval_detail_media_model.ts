import { publishSettingsFields } from '~/core/src/models/doc/doc_publish_settings';
import { model, text } from '~/core/src/models/model';

/** The settings of a submitted manuscript. Numbers, booleans and lists are text, too. */
export class ApprovalDetailMediaModel extends model('ApprovalDetailMediaModel', {
  ...publishSettingsFields,
  adJumpLabel: text('ad_jump_label'),
  authorType: text('author_type'),
  brief: text(),
  collectNum: text('collect_num'),
  commitUserId: text('commit_user_id'),
  commitUserName: text('commit_user_name'),
  forwardNum: text('forward_num'),
  linkTitle: text('link_title'),
  moreNews: text('more_news'),
  mpUserId: text('mp_user_id'),
  oriReadCount: text('ori_read_count'),
  oriThumbupCount: text('ori_thumbup_count'),
  payload: text(),
  series: text(),
  starNum: text('star_num'),
  viewNum: text('view_num'),
}) {}
