import { MpService } from '../../request/mp_service';
import type { MpPageProps } from '../../route/mp_pages';
import { ContentType } from '../kinds';
import { ItemDetail } from './item_detail';
import { SentPage } from './sent_page';

/** A questionnaire, with the web page where readers fill it in. */
export default function QuestionnaireApprovalDetail({ hashId, ...item }: MpPageProps<'/questionnaire-detail-page'>) {
  return (
    <ItemDetail
      {...item}
      type={ContentType.questionnaire}
      askContent={() => MpService.getQuestionnaireContent({ hash_id: hashId })}
      title={(info) => info?.title}
    >
      {(info) => <SentPage title="问卷基本信息" info={info} />}
    </ItemDetail>
  );
}
