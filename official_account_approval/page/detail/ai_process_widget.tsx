import { Fragment, type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { MediaPages } from '~/core/src/ui/media_pages';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import type { AiCommonTypeModel, AiGhostWordModel, AiNoPass } from '../../request/detail_models';

const categories = [
  ['terrorism', '暴恐违禁'],
  ['porn', '色情'],
  ['political', '政治敏感'],
  ['promotion', '恶意推广'],
  ['disgusting', '恶心'],
  ['other', '其他涉嫌违规项'],
] as const;

/** What the automatic check has found, with a card for each category. */
export const AIProcessWidget = ({ findings }: { findings: AiNoPass }) => (
  <>
    {categories.map(([key, title]) => {
      const found = findings[key];
      return found ? <AIProcessCommonItem key={key} title={title} found={found} /> : null;
    })}
    {findings.correct ? <AIProcessGhostWordItem mistakes={findings.correct} /> : null}
  </>
);

function AIProcessCommonItem({ title, found }: { title: string; found: AiCommonTypeModel }) {
  const s = useStyles();
  const { words, images, videos } = found;
  const count = [words, images, videos].flatMap((list) => list ?? []).length;
  if (count === 0) return null;
  return (
    <View style={s.card}>
      <Text style={s.title}>{`${title}（${count}）`}</Text>
      <DividerWidget />
      <Found label="违禁词：" items={words}>
        {(word) => <Text style={s.chip}>{word}</Text>}
      </Found>
      <Found label="违禁图片：" items={images}>
        {(url, at, all) => (
          <Tap
            label={`图片${at + 1}`}
            onPress={() => MediaPages.push('/Doc-Image-Preview', { params: { pics: { current: '', all } } })}
          >
            <CustomNetworkImage url={url} {...thumbnail} />
          </Tap>
        )}
      </Found>
      <Found label="违禁视频：" items={videos}>
        {(url, at) => (
          <Tap
            label={`视频${at + 1}`}
            style={s.film}
            onPress={() => MediaPages.push('/doc-video-preview', { params: { url } })}
          >
            <CustomNetworkImage url="" {...thumbnail} />
            <Image source={img('icons/ai_video_play_icon.png')} style={s.play} />
          </Tap>
        )}
      </Found>
    </View>
  );
}

const thumbnail = {
  width: 70,
  height: 54,
  radius: 4,
  placeholder: 'official_account_approval/ai_no_video_placeholder.png',
} as const;

function AIProcessGhostWordItem({ mistakes }: { mistakes: AiGhostWordModel[] }) {
  const s = useStyles();
  return (
    <View style={s.card}>
      <Text style={s.title}>{`错别字（${mistakes.length}）`}</Text>
      <DividerWidget />
      <Found label="错别字 / 正确字：" items={mistakes}>
        {({ oriFrag, correctFrag }) => (
          <Text style={s.chip}>
            <Text style={s.wrong}>{oriFrag}</Text>
            <Text style={s.label}>{' / '}</Text>
            {correctFrag}
          </Text>
        )}
      </Found>
    </View>
  );
}

type FoundProps<T> = { label: string; items: T[] | null; children: (item: T, index: number, all: T[]) => ReactNode };

function Found<T>({ label, items, children }: FoundProps<T>) {
  const s = useStyles();
  if (!items) return null;
  return (
    <>
      <Text style={s.label}>{label}</Text>
      <View style={s.row}>
        {items.map((item, index, all) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an item may occur twice.
          <Fragment key={index}>{children(item, index, all)}</Fragment>
        ))}
      </View>
    </>
  );
}

const useStyles = makeStyles(({ px, colors, text, isDarkMode }) => ({
  card: {
    gap: px(10),
    padding: px(12),
    borderRadius: px(4),
    backgroundColor: isDarkMode ? colors.surface : colors.inset,
  },
  title: { ...text.bodyText1, fontWeight: '500' },
  label: { ...text.bodyText3, fontWeight: '500', color: colors.itemSubTitleColor },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: px(8) },
  chip: {
    ...text.bodyText1,
    paddingHorizontal: px(8),
    paddingVertical: px(3),
    borderWidth: 0.5,
    borderRadius: px(3),
    borderColor: colors.itemBorderLineColor,
  },
  wrong: { ...text.bodyText1, color: colors.tones.bad.color },
  film: { alignItems: 'center', justifyContent: 'center' },
  play: { position: 'absolute', width: px(22), height: px(22) },
}));
