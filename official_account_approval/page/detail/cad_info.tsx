import { parseObject } from '~/core/src/models/json';
import { isObject } from '~/core/src/models/model';
import { S } from '~/core/src/texts/l10n';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import type { MpMedia } from '../../request/detail_models';
import { Fact, Panel } from '../../widget/panel';
import { timeOf } from '../kinds';
import { AIProcessWidget } from './ai_process_widget';

/** The address of the first cover of a content; "" if it has none. */
export function coverOf(record: MpMedia | undefined): string {
  const { data } = parseObject(record?.style) ?? {};
  const [first] = Array.isArray(data) ? data : [];
  return isObject(first) ? String(first['thumb'] ?? '') : '';
}

export const noCover = 'official_account_approval/no_image_placeholder.png';

/** 详细信息: the account, the time and the checks of an item. Only contents have a cover and a topic. */
export function CadInfo({ record, isContent }: { record: MpMedia; isContent: boolean }) {
  const { mpName, mpType, topicAlias, commitTime, reviewerEnable, aiProcess } = record;
  const hasPassed = aiProcess?.status === 1;
  return (
    <Panel title={S.detailInformation}>
      <Fact label="提交墨汀号">{isContent ? mpName || S.none : mpName === null ? '' : `#${mpName}#`}</Fact>
      <Fact label={S.mtType}>
        {mpType === 1 ? S.personalAccount : isContent || mpType !== null ? S.organizationAccount : ''}
      </Fact>
      {isContent ? (
        <>
          <Fact label="封面图">
            <CustomNetworkImage url={coverOf(record)} width={73} height={56} radius={4} placeholder={noCover} />
          </Fact>
          <Fact label="参与话题">{topicAlias ? `#${topicAlias}#` : S.none}</Fact>
        </>
      ) : null}
      <Fact label={S.submitTime}>{timeOf(commitTime)}</Fact>
      <Fact label="墨汀号审核">{reviewerEnable ? '墨汀号审核者已审核' : '无需墨汀号审核者审核'}</Fact>
      <Fact label="AI审核结果">{aiProcess ? (hasPassed ? S.pass : '未通过') : S.none}</Fact>
      {aiProcess?.message && !hasPassed ? <AIProcessWidget findings={aiProcess.message} /> : null}
    </Panel>
  );
}
