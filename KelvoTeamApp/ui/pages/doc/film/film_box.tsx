import { Image, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { RemoveButton } from '~/KelvoTeamApp/ui/components/media/remove_button';
import { UploadCover } from '~/KelvoTeamApp/ui/components/media/upload_cover';
import { IjKPlayerWidget } from '~/KelvoTeamApp/ui/components/player/ijkplayer_widget';
import type { Film } from './use_film';

/** Plays the film of a manuscript, or lets the user choose one. */
export function FilmBox({ film }: { film: Film }) {
  const s = useStyles();
  return (
    <View style={s.box}>
      {film.url ? (
        <>
          <IjKPlayerWidget url={film.url} />
          <RemoveButton label="移除视频" onRemove={film.remove} />
        </>
      ) : (
        <VideoSelectionWidget film={film} />
      )}
    </View>
  );
}

function VideoSelectionWidget({ film }: { film: Film }) {
  const s = useStyles();
  if (film.state !== 'idle')
    return (
      <View style={s.empty}>
        <UploadCover progress={film.progress} hasFailed={film.state === 'failed'} onRetry={film.pick} />
      </View>
    );
  return (
    <Tap isArea onPress={film.pick} style={s.empty}>
      <Image source={img('content_repo/upload_image_icon.png')} style={s.picture} />
      <Text style={s.hint}>请添加视频~</Text>
      <View style={s.pill}>
        <Text style={s.pillText}>上传视频</Text>
        <Image source={img('icons/arrow_forwrad.png')} style={s.arrow} />
      </View>
    </Tap>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  box: { height: px(212), flexShrink: 1, marginTop: px(12), overflow: 'hidden' },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(8),
    backgroundColor: colors.touched,
  },
  picture: { width: px(100), height: px(100) },
  hint: { ...text.bodyText3, color: colors.itemSubTitleColor },
  pill: {
    position: 'absolute',
    right: px(20),
    bottom: px(10),
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: px(12),
    paddingRight: px(4),
    paddingVertical: px(2),
    borderRadius: px(20),
    backgroundColor: colors.veil,
  },
  pillText: { ...text.caption4, color: colors.onFilled },
  arrow: { width: px(17), height: px(17) },
}));
