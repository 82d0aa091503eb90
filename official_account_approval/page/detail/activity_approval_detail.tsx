import { MpService } from '../../request/mp_service';
import type { MpPageProps } from '../../route/mp_pages';
import { ContentType } from '../kinds';
import { ItemDetail } from './item_detail';
import { SentPage } from './sent_page';

/** An activity, with the web page that announces it. */
export default function ActivityApprovalDetail({ hashId, ...item }: MpPageProps<'/activity-approval-detail-page'>) {
  return (
    <ItemDetail
      {...item}
      type={ContentType.activity}
      askContent={() => MpService.getActivityContent({ hash_id: hashId })}
      title={(info) => info?.title}
    >
      {(info) => <SentPage title="活动基本信息" info={info} />}
    </ItemDetail>
  );
}
