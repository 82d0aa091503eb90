import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Page } from '~/core/src/ui/pages/page';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Application, type PageProps } from '~/KelvoTeamApp/routers/application';

/** Chooses the client that a document is submitted to. There is only one, for phones. */
export default function SubmitPubChannel(item: PageProps<'/content-SubmitPubChannel'>) {
  const s = useStyles();
  return (
    <Page title={S.publishChannels}>
      <Tap
        style={s.client}
        onPress={() => Application.push('/content-SubmitPubChannelSub', { params: item, replace: true })}
      >
        <FaIconWidget icon="mobile" size={24} />
        <View>
          <Text style={s.name}>{S.app}</Text>
          <Text style={s.note}>{S.onLineNews}</Text>
        </View>
      </Tap>
    </Page>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  client: {
    minHeight: px(64),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(14),
    marginHorizontal: px(18),
    borderBottomWidth: 0.5,
    borderColor: colors.divider,
  },
  name: { ...text.bodyText1, color: colors.itemTitleColor },
  note: { ...text.caption4, color: colors.itemSubTitleColor },
}));
