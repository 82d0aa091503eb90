import { Image, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { showMediaSelectionMenu } from '~/KelvoTeamApp/ui/components/media/media_selector';
import { RemoveButton } from '~/KelvoTeamApp/ui/components/media/remove_button';
import { IjKPlayerWidget } from '~/KelvoTeamApp/ui/components/player/ijkplayer_widget';
import { useGone } from '~/KelvoTeamApp/util/use_gone';

type Props = {
  label: string;
  mediaType: 'image' | 'video';
  /** The size of a picture in KB or the length of a film in minutes; null or undefined for no limit. */
  limit: number | null | undefined;
  /** Undefined if none is chosen. */
  url: string | undefined;
  onChange: (url: string | undefined) => void;
};

/** A picture or film of a broadcast, or a button to choose one. */
export function LiveMedia({ label, mediaType, limit, url, onChange }: Props) {
  const s = useStyles();
  const signal = useGone();
  async function choose() {
    const limits =
      mediaType === 'image' ? { imageByteLimit: 1024 * (limit ?? 0) } : { videoSecondLimit: 60 * (limit ?? 0) };
    const options = { mediaType, selectedMediaCount: 1, signal, ...(limit != null && limits) };
    const [item] = (await showMediaSelectionMenu(options)) ?? [];
    if (item?.url) onChange(item.url);
  }
  if (!url)
    return (
      <Tap label={`添加${label}`} onPress={choose} style={s.add}>
        <Image source={img('live/live_add.png')} style={s.addPicture} />
      </Tap>
    );
  return (
    <View style={s.box}>
      {mediaType === 'image' ? <CustomNetworkImage url={url} /> : <IjKPlayerWidget url={url} />}
      <RemoveButton label={`删除${label}`} onRemove={() => onChange(undefined)} />
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({
  add: { alignSelf: 'flex-start' },
  addPicture: { width: px(108), height: px(81) },
  box: { height: px(190), overflow: 'hidden', borderRadius: px(6) },
}));
