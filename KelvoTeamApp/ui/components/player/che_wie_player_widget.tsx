import { View } from 'react-native';
import { LivePlayerWidget } from '~/core/src/ui/player/live_player_widget';
import { useStreamPlayer } from '~/core/src/ui/player/stream_player';

/** A film from the repository. It starts at once. */
export function CheWiePlayerWidget({ url }: { url: string }) {
  const player = useStreamPlayer();
  return (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <View style={{ aspectRatio: 1.5 }}>
        <LivePlayerWidget url={url} player={player} />
      </View>
    </View>
  );
}
