import { useEffect } from 'react';
import { PlayerView } from '~/core/src/ui/player/player_view';
import { useStreamPlayer } from '~/core/src/ui/player/stream_player';
import { SimplePanel } from './simple_panel';

/** The film of a manuscript that is being written. One button starts and pauses it. `url` can be empty. */
export function IjKPlayerWidget({ url }: { url: string }) {
  const player = useStreamPlayer();
  useEffect(() => player.setDataSource(url), [url, player]);
  return <PlayerView player={player}>{url ? <SimplePanel player={player} url={url} /> : null}</PlayerView>;
}
