import { useState } from 'react';
import { Image, ScrollView, View } from 'react-native';
import type { EdmFileInfo } from '~/core/src/models/content/enterprise/edmfile_info_model';
import { ContentFile } from '~/core/src/models/content/my_file_list_model';
import { LiveInfo } from '~/core/src/models/doc/live_info';
import { parseModel } from '~/core/src/models/json';
import type { Id } from '~/core/src/models/model';
import { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { InAppWebViewWidget } from '~/core/src/ui/article/in_app_web_view_widget';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { img } from '~/core/src/ui/pictures/images';
import { LivePlayerWidget } from '~/core/src/ui/player/live_player_widget';
import { useStreamPlayer } from '~/core/src/ui/player/stream_player';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { useEvent } from '~/KelvoTeamApp/util/event_bus_util';
import { type Finding, Found } from './found';

type Props = { id: Id; repository_id: Id };

/** Loads and shows a published live broadcast. */
export function LiveReaderWidget(file: Props) {
  const find = async (): Promise<Finding<EdmFileInfo>> => {
    const { ok, data } = await EnterPriseContentService.getEdmFileInfo(file);
    return ok ? { found: data } : { status: S.manuscriptPreviewFail };
  };
  return <Found find={find}>{(detail) => <Broadcast file={detail} />}</Found>;
}

function Broadcast({ file: { title, source, payload, style } }: { file: EdmFileInfo }) {
  const s = useStyles();
  const live = parseModel(LiveInfo, payload);
  const covers = parseModel(ContentFile, style);
  return (
    <ScrollView contentContainerStyle={s.column}>
      <Text style={s.title}>{title}</Text>
      <Text style={s.source}>{source}</Text>
      <DividerWidget />
      <Text style={s.label}>{S.videoDescription}</Text>
      {live?.desc ? <InAppWebViewWidget content={live.desc} /> : null}
      <DividerWidget />
      <Text style={s.label}>{S.liveStream}</Text>
      <Text selectable>{live?.liveUrl}</Text>
      <LiveBox url={live?.liveUrl ?? ''} cover={covers?.data?.[0]?.thumb} />
      <DividerWidget />
      <Text style={s.label}>{S.spacerContent}</Text>
      {live?.appointType != null ? <Filler isPicture={live.appointType === 0} url={live.appointUrl ?? ''} /> : null}
    </ScrollView>
  );
}

/** The cover. A tap replaces it by the player. */
function LiveBox({ url, cover }: { url: string; cover: string | null | undefined }) {
  const s = useStyles();
  const [isWatched, setWatched] = useState(false);
  return (
    <View style={s.box}>
      {isWatched ? (
        <Film url={url} autoPlay />
      ) : (
        <Tap label="播放直播" style={s.cover} onPress={() => setWatched(true)}>
          <CustomNetworkImage url={cover} />
          <Image source={img('ijkplayer/live_play.png')} style={s.play} />
        </Tap>
      )}
    </View>
  );
}

/** The picture or film that viewers see while nothing is broadcast. */
function Filler({ isPicture, url }: { isPicture: boolean; url: string }) {
  const s = useStyles();
  if (isPicture) return <CustomNetworkImage url={url} width={343} />;
  return (
    <View style={s.box}>
      <Film url={url} autoPlay={false} />
    </View>
  );
}

function Film(film: { url: string; autoPlay: boolean }) {
  const player = useStreamPlayer();
  useEvent('liveIjkPlayerClose', player.pause);
  return <LivePlayerWidget player={player} {...film} />;
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  column: { padding: px(16), paddingBottom: px(60), gap: px(12) },
  title: { ...text.headline1, fontWeight: '600', textAlign: 'justify' },
  source: { ...text.bodyText2, color: colors.itemSubTitleColor },
  label: { color: colors.itemSubTitleColor },
  box: { height: px(188), borderRadius: px(6), overflow: 'hidden' },
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  play: { position: 'absolute', width: px(48), height: px(48) },
}));
