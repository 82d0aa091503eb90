import { S } from '~/core/src/texts/l10n';
import { tellingWhatWaits } from '~/core/src/ui/approval/decide_once';
import { UpwardList } from '~/core/src/ui/lists/upward_list';
import { useFeedNews } from '~/core/src/ui/lists/use_feed_news';
import { usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { Page } from '~/core/src/ui/pages/page';
import { EventBusUtil, useMpEvent } from '../../eventbus/event_bus_util';
import { Notice } from '../../request/models';
import { MpService } from '../../request/mp_service';
import type { MpPageProps } from '../../route/mp_pages';
import { NothingYet } from '../../widget/nothing_yet';
import { decisionKey } from '../decide_item';
import { kindOf } from '../kinds';
import { ApprovalHelperItem } from './approval_helper_item';

const load = tellingWhatWaits(MpService.subscribeMpApproval, ({ notices }) =>
  notices.map(({ needCheck, contentType, workflowId, msg: { nodeId } }) => {
    const kind = needCheck ? kindOf(contentType) : undefined;
    return kind && decisionKey(kind, { workflowId, nodeId });
  }),
);

const keyOf = ({ workflowId, msg, createdTime }: Notice) => `${workflowId} ${msg.nodeId} ${createdTime}`;

/** Of several notices about the same step the list draws one. If one of them waits, it must be that one. */
function rowsOf(notices: Notice[]): Notice[] {
  const waiting = new Set(notices.filter(({ needCheck }) => needCheck).map(keyOf));
  return notices.filter((notice) => notice.needCheck || !waiting.has(keyOf(notice)));
}

/** 墨汀号审批: the notices about items of official accounts. The user can decide here on those that wait. */
export default function SubscribeMpApprovalPage({ avatar }: MpPageProps<'/subscribe-mpApproval'>) {
  const list = usePagedList({
    load,
    query: { offset: 0, limit: 10 },
    next: ({ length }) => ({ offset: 10 * length }),
    rows: ({ notices }) => rowsOf(notices),
    keyOf,
    count: ({ count }) => count,
  });
  const { list: shown, hear } = useFeedNews(list, () => EventBusUtil.fire('noticesShown'));
  useMpEvent('noticesCame', hear);
  useMpEvent('approvalOperate', (decided) =>
    list.change((notice) => (notice.workflowId === decided ? new Notice({ ...notice, needCheck: false }) : notice)),
  );
  return (
    <Page title={S.mpApproval} isShowLine>
      <UpwardList list={shown} empty={<NothingYet />}>
        {(notice) => <ApprovalHelperItem notice={notice} avatar={avatar} />}
      </UpwardList>
    </Page>
  );
}
