import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ApprovalCard, CardFace, CardFoot, Line } from '~/core/src/ui/approval/approval_card';
import { ApprovalStateTag } from '~/core/src/ui/approval/approval_state_tag';
import { RejectAgreeButton } from '~/core/src/ui/approval/reject_agree_button';
import { NetIconAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { Text } from '~/core/src/ui/text';
import type { Item } from '../../request/models';
import { SeriesSign } from '../../widget/series_sign';
import { TextLimitDisplay } from '../../widget/text_limit_display';
import { decisionOn } from '../decide_item';
import { ContentType, type Kind } from '../kinds';
import { openItem } from '../open_item';
import { Source } from '../source';

type Props = {
  kind: Kind;
  item: Item;
  /** The `Source` in which the item is. */
  source: number;
};

/** The card of an item. It has 驳回 and 同意 if the item waits for the user, otherwise its state. */
export function ApprovalListItem({ kind, item, source }: Props) {
  const s = useStyles();
  const isWaiting = source === Source.waiting;
  const isComment = kind.type === ContentType.comment;
  const facts = kind.facts(item).map(([label, value]) => <Line key={label} label={label} value={value} />);
  return (
    <ApprovalCard>
      <CardFace onPress={isComment ? undefined : () => openItem(kind.type, item, source)}>
        <View style={s.title}>
          {kind.hasSeries && item.series ? (
            <View style={s.sign}>
              <SeriesSign series={item.series} />
            </View>
          ) : null}
          <Text style={s.name} numberOfLines={kind.titleLines}>
            {kind.title(item)}
          </Text>
        </View>
        {isComment ? <TextLimitDisplay text={item.content ?? ''} id={item.workflowId ?? ''} /> : null}
        {!isComment && facts}
        <View style={s.lastLine}>
          {isComment ? <View style={s.account}>{facts}</View> : <Account item={item} />}
          {isWaiting ? null : <ApprovalStateTag state={item.status} revoked={S.revocation} />}
        </View>
      </CardFace>
      {isWaiting ? (
        <CardFoot>
          <View style={s.decision}>
            <RejectAgreeButton width={68} height={29} {...decisionOn(kind, { ...item, title: kind.title(item) })} />
          </View>
        </CardFoot>
      ) : null}
    </ApprovalCard>
  );
}

function Account({ item }: { item: Item }) {
  const s = useStyles();
  return (
    <View style={s.account}>
      <NetIconAvatarWidget url={item.mpLogo} size={20} />
      <Text style={s.accountName} numberOfLines={1}>
        {item.mpName}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  title: { flexDirection: 'row', gap: px(5) },
  sign: { minHeight: px(20), justifyContent: 'center' },
  name: { ...text.bodyText2, flex: 1, lineHeight: px(20), fontWeight: '500' },
  lastLine: { minHeight: px(24), flexDirection: 'row', alignItems: 'center', gap: px(8) },
  account: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px(5) },
  accountName: { ...text.caption4, flex: 1 },
  decision: { paddingTop: px(10) },
}));
