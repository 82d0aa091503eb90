import { View } from 'react-native';
import { ApprovalState } from '~/core/src/models/approval/approval_codes';
import type { Datum } from '~/core/src/models/approval/datum';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ApprovalCard, CardFace } from '~/core/src/ui/approval/approval_card';
import { ApprovalStateTag } from '~/core/src/ui/approval/approval_state_tag';
import { KeepClear } from '~/core/src/ui/lists/float_over';
import { UserAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { ApprovalList } from '~/KelvoTeamApp/provider/approval/approval_list_view_mode';
import { Duration, PlaceAndTime } from './approval_facts';
import { ApprovalTitle } from './approval_title';
import { openApproval, openStarter } from './open_from_list';

type Props = { datum: Datum; listType: number };

/** The card of an approval that was copied to the user, or that they have decided on or started. */
export function ApprovalYetListItem({ datum, listType }: Props) {
  const s = useStyles();
  return (
    <ApprovalCard>
      <View>
        <CardFace onPress={() => openApproval(datum, listType)}>
          <ApprovalTitle datum={datum} possible={listType === ApprovalList.copied ? ['robot', 'unread'] : []} />
          <PlaceAndTime datum={datum} isProcessed={listType === ApprovalList.processed} />
          <Duration label={datum.status === ApprovalState.inProgress ? S.alreadyWait : S.duration} datum={datum} />
          <KeepClear style={s.state}>
            <ApprovalStateTag state={datum.status} />
          </KeepClear>
        </CardFace>
        {/* Above the `CardFace`, not inside: screen readers can't reach a button inside another. */}
        <Tap hitSlop={8} style={s.starter} onPress={() => openStarter(datum)}>
          <UserAvatarWidget url={datum.user?.userAvatar} size={24} />
          <Text style={s.alias} numberOfLines={1}>
            {datum.user?.userAlias}
          </Text>
        </Tap>
      </View>
    </ApprovalCard>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  state: { minHeight: px(24), marginTop: px(4), alignSelf: 'flex-end', justifyContent: 'center' },
  starter: {
    position: 'absolute',
    bottom: 0,
    maxWidth: '70%',
    minHeight: px(24),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(6),
  },
  alias: { ...text.bodyText3, flexShrink: 1, color: colors.itemSubTitleColor },
}));
