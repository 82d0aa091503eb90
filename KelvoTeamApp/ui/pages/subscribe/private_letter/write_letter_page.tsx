import { Image, Keyboard, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { Page } from '~/core/src/ui/pages/page';
import { type ImageName, img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';

/** The layout of a letter. Nothing can be written or sent yet. */
export default function WriteLetterPage() {
  const s = useStyles();
  const close = useClose();
  const { bottom } = useSafeAreaInsets();
  return (
    <Page
      title={S.writeMessage}
      leading={<Word text={S.cancel} onPress={() => close()} />}
      actions={<Word text={S.send} onPress={() => undefined} />}
    >
      {/* A ScrollView, because a tap on it closes the keyboard. */}
      <ScrollView>
        <View style={s.row}>
          <Text style={s.label}>发件人：</Text>
          <Sign image="subscription/letter/contacts.png" label={S.contacts} />
        </View>
        <DividerWidget />
        <View style={s.row}>
          <Text style={s.label}>主题:</Text>
        </View>
        <DividerWidget />
      </ScrollView>
      <DividerWidget />
      <View style={s.tools}>
        <Sign image="subscription/letter/file.png" label="文件" />
        <Sign image="subscription/letter/img.png" label={S.picture} />
      </View>
      <DividerWidget />
      <View style={{ height: bottom }} />
    </Page>
  );
}

function Word({ text, onPress }: { text: string; onPress: () => unknown }) {
  const s = useStyles();
  return (
    <Tap style={s.word} onPress={onPress}>
      <Text style={s.wordText}>{text}</Text>
    </Tap>
  );
}

function Sign({ image, label }: { image: ImageName; label: string }) {
  const s = useStyles();
  return (
    <Tap label={label} hitSlop={10} onPress={Keyboard.dismiss}>
      <Image source={img(image)} style={s.sign} />
    </Tap>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: {
    minHeight: px(48),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px(16),
  },
  label: { ...text.bodyText2, color: colors.itemSubTitleColor },
  tools: { minHeight: px(44), flexDirection: 'row', alignItems: 'center', gap: px(24), paddingHorizontal: px(16) },
  word: { height: 44, justifyContent: 'center', paddingHorizontal: px(16) },
  wordText: text.bodyText1,
  sign: { width: px(22), height: px(22) },
}));
