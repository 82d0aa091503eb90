import { MpService } from '../../request/mp_service';
import type { MpPageProps } from '../../route/mp_pages';
import { ContentType } from '../kinds';
import { CadContent } from './cad_content';
import { coverOf } from './cad_info';
import { ItemDetail } from './item_detail';

/** An article, a film or a live programme. */
export default function ContentApprovalDetail({ hashId, ...item }: MpPageProps<'/content-approval-detail-page'>) {
  return (
    <ItemDetail
      {...item}
      type={ContentType.content}
      askContent={() => MpService.getMpMediaInfo({ hash_id: hashId })}
      title={(info) => info?.title}
      series={(info) => info?.series}
    >
      {(info, record) => info && <CadContent info={info} cover={coverOf(record)} />}
    </ItemDetail>
  );
}
