import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Dialog, DialogCard } from '~/core/src/ui/dialogs/dialog';
import { UserAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { FaIconWidget, type IconName } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { breakable } from '~/core/src/util/characters';
import { Application } from '~/KelvoTeamApp/routers/application';
import { ZuExpansionTile } from '~/KelvoTeamApp/ui/components/lists/personal_expansion_tile';
import { useAccount } from '~/KelvoTeamApp/util/account';
import { withScheme } from '~/KelvoTeamApp/util/string_wechat_util';
import { storageOf } from './account_storage';

type Path = '/personalInfo-account' | '/personalInfo' | '/personalInfo-help' | '/scan-scanPage';

/** The personal menu: the signed-in user, their storage, and links to the personal pages. */
export function PersonalSetDialog() {
  const s = useStyles();
  const account = useAccount();
  const storage = storageOf(account);
  const close = useClose();
  const open = (path: Path) => () => {
    close();
    void Application.push(path);
  };
  return (
    <Dialog>
      <DialogCard style={s.card}>
        <Tap label={S.close} onPress={() => close()} style={s.close}>
          <FaIconWidget icon="close" size={17} />
        </Tap>
        <ScrollView showsVerticalScrollIndicator={false}>
          <ZuExpansionTile
            dividerDisplayTime="never"
            title={
              <View style={s.person}>
                <UserAvatarWidget url={withScheme(account.avatar)} size={48} />
                <View style={s.texts}>
                  <Text style={s.name}>{`${account.alias ?? ''} . ${account.name ?? ''}`}</Text>
                  <Text style={s.fact}>{account.domainAlias}</Text>
                  <Text style={s.fact}>{breakable(account.mail || account.tel)}</Text>
                  <Text style={s.manage}>{S.manageAccount}</Text>
                </View>
              </View>
            }
          >
            <View style={s.line} />
            <Row icon="pen" text={S.editPersonalData} onPress={open('/personalInfo')} />
          </ZuExpansionTile>
          <View style={s.line} />
          <Row icon="disk" text={S.accountStorageSpace}>
            <View style={s.track}>
              <View style={[s.used, { width: `${storage.fraction * 100}%` }]} />
            </View>
            <Text style={s.storage}>{storage.text}</Text>
          </Row>
          <View style={s.line} />
          <Row icon="gears" text={S.setUp} onPress={open('/personalInfo-account')} />
          <Row icon="qrCode" text={S.scanQRCode} onPress={open('/scan-scanPage')} />
          <Row icon="question" text={S.helpAndFeedback} onPress={open('/personalInfo-help')} />
          <View style={s.line} />
          <Tap onPress={() => Application.push('/personalInfo-privacy')} style={s.privacy}>
            <Text style={s.policies}>{[S.rightToPrivacy, S.termsOf, S.policy].join(' • ')}</Text>
          </Tap>
        </ScrollView>
      </DialogCard>
    </Dialog>
  );
}

type RowProps = { icon: IconName; text: string; onPress?: () => void; children?: ReactNode };

/** An icon with a text. Without `onPress` it only shows something. */
function Row({ icon, text, onPress, children }: RowProps) {
  const s = useStyles();
  const content = (
    <>
      <View style={s.icon}>
        <FaIconWidget icon={icon} size={17} color={s.rowText.color} />
      </View>
      <View style={s.texts}>
        <Text style={s.rowText}>{text}</Text>
        {children}
      </View>
    </>
  );
  return onPress ? (
    <Tap onPress={onPress} style={s.row}>
      {content}
    </Tap>
  ) : (
    <View style={s.row}>{content}</View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  card: { width: px(343) },
  close: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  person: { flexDirection: 'row', gap: px(14) },
  texts: { flex: 1, gap: px(3) },
  name: { ...text.headline2, fontWeight: '700' },
  fact: { ...text.bodyText3, color: colors.itemSubTitleColor },
  manage: {
    ...text.caption4,
    alignSelf: 'flex-start',
    marginTop: px(8),
    paddingHorizontal: px(14),
    paddingVertical: px(5),
    borderWidth: 1,
    borderRadius: px(16),
    borderColor: colors.itemBorderLineColor,
  },
  line: { height: 1, marginVertical: px(6), backgroundColor: colors.divider },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px(18),
    paddingVertical: px(8),
  },
  icon: { width: px(36) },
  rowText: { ...text.bodyText2, fontWeight: '700', color: colors.itemSubTitleColor },
  track: {
    height: 4,
    marginTop: px(8),
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: colors.divider,
  },
  used: { height: 4, backgroundColor: colors.secondaryVariant },
  storage: { ...text.caption4, marginTop: px(4), color: colors.itemSubTitleColor },
  privacy: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  policies: { ...text.caption4, color: colors.itemSubTitleColor },
}));
