import { View } from 'react-native';
import { S } from '~/core/src/generated/l10n';
import type { Datum } from '~/core/src/models/approval/datum';
import { makeStyles } from '~/core/src/theme/make_styles';
import { UserAvatarWidget } from '~/core/src/ui/avatars';
import { Tap } from '~/core/src/ui/tap';
import { Text } from '~/core/src/ui/text';
import { ApprovalStateTag } from '../approval_state_tag';
import { ApprovalCard, Line, openApproval, openStarter, Title, timeOf } from './approval_card';

type Props = { datum: Datum; listType: 1 | 2 | 3 };

/** An approval that was copied to the user, processed or launched by them, with its state. */
export function ApprovalYetListItem({ datum, listType }: Props) {
  const s = useStyles();
  const isCopied = listType === 1;
  return (
    <ApprovalCard>
      <Tap style={s.facts} onPress={() => openApproval(datum, listType)}>
        <Title name={datum.name} hasRobot={isCopied && datum.hasRobot}>
          {isCopied && datum.state === 0 ? <View style={s.unread} aria-label="未读" /> : null}
        </Title>
        {datum.postTo ? <Line label={S.publish} value={datum.postTo} /> : null}
        {listType === 2 ? (
          <Line label={S.updateTime} value={timeOf(datum.updatedAt)} />
        ) : (
          <Line label={S.sponsorTime} value={timeOf(datum.createdAt)} />
        )}
        <Text style={s.duration}>{`${datum.status === 1 ? S.alreadyWait : S.duration}${datum.untilNow ?? ''}`}</Text>
      </Tap>
      <View style={s.foot}>
        <Tap hitSlop={8} style={s.starter} onPress={() => openStarter(datum)}>
          <UserAvatarWidget url={datum.user?.userAvatar} size={24} />
          <Text style={s.alias} numberOfLines={1}>
            {datum.user?.userAlias}
          </Text>
        </Tap>
        <ApprovalStateTag state={datum.status} />
      </View>
    </ApprovalCard>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  facts: { gap: px(6) },
  unread: {
    width: px(7),
    height: px(7),
    marginRight: px(5),
    marginBottom: px(2),
    borderRadius: px(4),
    backgroundColor: colors.error,
  },
  duration: { ...text.bodyText3, color: colors.itemSubTitleColor },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: px(10),
    gap: px(12),
  },
  starter: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: px(6) },
  alias: { ...text.bodyText3, flexShrink: 1, color: colors.itemSubTitleColor },
}));
