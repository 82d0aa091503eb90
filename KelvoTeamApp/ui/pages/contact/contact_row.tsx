import type { Users } from '~/core/src/models/contact/contact_list_model';
import { makeStyles } from '~/core/src/theme/make_styles';
import { UserAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { openContact } from './open_contact';

type Props = { user: Users; organisation?: string | null };

/** A row with a contact; a tap opens the contact's page. */
export function ContactRow({ user, organisation }: Props) {
  const s = useStyles();
  return (
    <Tap isArea style={s.row} onPress={() => openContact(user, organisation)}>
      <UserAvatarWidget url={user.avatar} size={36} />
      <Text numberOfLines={1} style={s.name}>
        {user.alias}
      </Text>
    </Tap>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: { minHeight: px(56), flexDirection: 'row', alignItems: 'center', gap: px(14), paddingHorizontal: px(18) },
  name: { ...text.bodyText1, flex: 1, color: colors.itemTitleColor },
}));
