import { useEffect } from 'react';
import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FailedWidget } from '~/core/src/ui/loading/failed_widget';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { SeekBar } from '~/core/src/ui/player/seek_bar';
import { usePlayer, useStreamPlayer } from '~/core/src/ui/player/stream_player';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { ItemPicture } from '~/KelvoTeamApp/ui/components/pictures/content_icons';

/** A sound from the repository, with a picture and its name. It starts at once. */
export function SoundPlayerWidget({ url, name }: { url: string; name: string | null }) {
  const s = useStyles();
  const { colors } = useLook();
  const player = useStreamPlayer();
  const state = usePlayer(player, (value) => value.state);
  useEffect(() => player.setDataSource(url), [url, player]);
  if (state === 'error' || !url) return <FailedWidget onRetry={() => player.setDataSource(url)} />;
  const isPlaying = state === 'started';
  return (
    <View style={s.place}>
      <View style={s.sign}>
        <ItemPicture catalog="audio" />
      </View>
      <Text style={s.name}>{name}</Text>
      <View style={s.controls}>
        <Tap label={isPlaying ? S.pause : S.play} style={s.button} onPress={isPlaying ? player.pause : player.start}>
          <FaIconWidget icon={isPlaying ? 'pause' : 'play'} size={22} color={colors.secondaryVariant} />
        </Tap>
        <SeekBar player={player} color={colors.onSurface} />
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: px(20), paddingHorizontal: px(24) },
  sign: { width: px(160), height: px(120), borderRadius: px(8), overflow: 'hidden' },
  name: { ...text.headline2, textAlign: 'center' },
  controls: { alignSelf: 'stretch', height: 48, flexDirection: 'row', alignItems: 'center' },
  button: { width: 48, height: 48, justifyContent: 'center' },
}));
