import { Image, View } from 'react-native';
import { ApprovalState } from '~/core/src/models/approval/approval_codes';
import type { ProcessIndex, UsersStatus } from '~/core/src/models/approval/approval_detail_status';
import { showDialog } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { MsgDialog } from '~/core/src/ui/dialogs/msg_dialog';
import { CircleHeadIcon, UserAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { ProcessStep } from './process_step';
import { stepLooks } from './step_looks';

type Props = {
  processIndex: ProcessIndex;
  /** The `ApprovalState` of the whole step. */
  state: number | null | undefined;
  time: string | undefined;
  /** A tap on the message opens it in a dialog. */
  message: string | null | undefined;
  isLast: boolean;
  /** Whether 或签 or 会签 shows before the step has started, too. */
  showsRule?: boolean;
};

/** A step of the timeline with one approver or several. */
export function BeingApprovalPage({ processIndex, state, time, message, isLast, showsRule = true }: Props) {
  const s = useStyles();
  const { colors } = useLook();
  const approvers = processIndex.usersStatus ?? [];
  const [first] = approvers;
  const isSingle = approvers.length === 1;
  const look = stepLooks[state ?? 0];
  return (
    <ProcessStep
      head={
        isSingle ? (
          <UserAvatarWidget url={first?.userInfo.userAvatar} size={42} />
        ) : (
          <CircleHeadIcon size={42} color={colors.filled}>
            <FaIconWidget icon="people" size={20} color={colors.onFilled} />
          </CircleHeadIcon>
        )
      }
      badge={look?.badge}
      title={isSingle ? first?.userInfo.userAlias : S.approval}
      time={time}
      state={
        look || showsRule ? (
          <>
            {look?.text}
            <Text style={s.rule}>{`${look ? ' ' : ''}(${processIndex.dependent ? S.orSign : S.sign})`}</Text>
          </>
        ) : null
      }
      tone={look?.tone}
      isPassed={state === ApprovalState.passed}
      isLast={isLast}
    >
      {message ? (
        <Tap style={s.message} onPress={() => showDialog(<MsgDialog message={message} />)}>
          <Text style={s.messageText} numberOfLines={99}>
            {message}
          </Text>
        </Tap>
      ) : null}
      {isSingle ? null : <Approvers approvers={approvers} />}
    </ProcessStep>
  );
}

/** All approvers of a step, six in a row or fewer with large letters, each with their own decision. */
function Approvers({ approvers }: { approvers: UsersStatus[] }) {
  const s = useStyles();
  return (
    <View style={s.approvers}>
      {approvers.map(({ userId, userInfo, status }) => {
        const look = stepLooks[status ?? 0];
        return (
          <View key={userId} accessible style={s.approver}>
            <View>
              <UserAvatarWidget url={userInfo.userAvatar} size={24} />
              {look ? <Image source={img(look.badge)} style={s.badge} aria-label={look.text} /> : null}
            </View>
            <Text style={s.alias} numberOfLines={1}>
              {userInfo.userAlias}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text, scale }) => ({
  rule: { ...text.bodyText3, color: colors.itemSubTitleColor },
  message: {
    paddingHorizontal: px(10),
    paddingVertical: px(8),
    borderRadius: px(4),
    backgroundColor: colors.inset,
  },
  messageText: { ...text.bodyText3, lineHeight: px(20) },
  approvers: { flexDirection: 'row', flexWrap: 'wrap', rowGap: px(10) },
  approver: { minWidth: '16.6%', width: scale(px(44)), alignItems: 'center', gap: px(3) },
  badge: { position: 'absolute', left: px(15), top: px(14), width: px(10), height: px(10) },
  alias: text.caption4,
}));
