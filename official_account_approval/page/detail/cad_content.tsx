import { Image, View } from 'react-native';
import { isSeries } from '~/core/src/models/content/series';
import { parseObject } from '~/core/src/models/json';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DynamicHeightInappwebviewWidget } from '~/core/src/ui/article/dynamic_height_inappwebview_widget';
import { InAppWebViewWidget } from '~/core/src/ui/article/in_app_web_view_widget';
import { MediaPages } from '~/core/src/ui/media_pages';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { isWebAddress } from '~/core/src/util/web_address';
import type { MpInfo } from '../../request/detail_models';
import { Panel } from '../../widget/panel';
import { noCover } from './cad_info';

/** An address from the JSON text of a content; "" if it is missing or no web address. */
export const addressIn = (content: string | null | undefined, key: 'url' | 'preview_url'): string => {
  const address = parseObject(content)?.[key];
  return isWebAddress(address) ? String(address) : '';
};

type Props = { info: MpInfo; cover: string };

/** The article, film or live programme itself. */
export function CadContent({ info: { title, series, content }, cover }: Props) {
  const s = useStyles();
  const address = (key: 'url' | 'preview_url') => addressIn(content, key);
  return (
    <Panel>
      <Text style={s.title}>{title}</Text>
      {isSeries(series, 'imagetext') ? <InAppWebViewWidget content={content ?? ''} /> : null}
      {isSeries(series, 'video') ? <Film url={address('url')} cover={cover} width={339} height={190} /> : null}
      {isSeries(series, 'svideo') ? <Film url={address('url')} cover={cover} width={172} height={230} /> : null}
      {isSeries(series, 'live') ? <DynamicHeightInappwebviewWidget previewUrl={address('preview_url')} /> : null}
    </Panel>
  );
}

type FilmProps = { url: string; cover: string; width: number; height: number };

function Film({ url, cover, width, height }: FilmProps) {
  const s = useStyles();
  return (
    <Tap
      label={S.play}
      style={s.film}
      onPress={url ? () => MediaPages.push('/doc-video-preview', { params: { url } }) : undefined}
    >
      <CustomNetworkImage url={cover} width={width} height={height} radius={4} placeholder={noCover} />
      <View style={s.disc}>
        <Image source={img('ijkplayer/standard_play_icon.png')} style={s.play} />
      </View>
    </Tap>
  );
}

const useStyles = makeStyles(({ px, text, colors }) => ({
  title: { ...text.headline1, fontWeight: '500' },
  film: { alignSelf: 'flex-start', alignItems: 'center', justifyContent: 'center' },
  disc: {
    position: 'absolute',
    width: px(47),
    height: px(47),
    borderRadius: px(24),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.playButton,
  },
  play: { width: px(26), height: px(26) },
}));
