/*
 * Supplies the limits and stream addresses for a live broadcast and stores an announced one as a
 * piece. Each request for streams takes a new id from the newsroom for the push address, while the
 * pull address is always the sample video.
 */
import { type Endpoint, endpoint } from '../endpoint';
import { addressOf, sampleVideo } from '../newsroom/addresses';
import { create } from '../newsroom/pieces';

const broadcast = {
  title: 'text',
  start_time: 'int',
  end_time: 'int',
  live_status: [3, 0, 1],
  play_type: [1, 2],
  push_url: 'text',
  pull_url: 'text',
  replay_url: 'text',
  thumb: 'text',
  appoint_type: [0, 1],
  appoint_url: 'text',
  desc: 'text|null',
} as const;

/** Live broadcasts: their limits, their streams, and announcing one. */
export const live = {
  'GET system/setting/live': endpoint({}, () => ({
    live_cover_limit: 2048,
    live_appoint_image_limit: 2048,
    live_appoint_video_duration_limit: 5,
  })),
  'GET publish/live/stream': endpoint({}, (_, { newsroom }) => ({
    push_url: addressOf(`live/${newsroom.newId()}`).replace('http', 'rtmp'),
    pull_url: sampleVideo,
  })),
  'POST publish/live/category': endpoint(broadcast, ({ title, live_status, pull_url, thumb, ...given }, call) => {
    // The fields taken out by name are stored under other names, such as pull_url as live_url. The
    // rest, among them the times and the replay address, are spread in unchanged.
    const info = { source: '', live_url: pull_url, status: live_status, avatar: thumb, read_count: 0, ...given };
    const cover = {
      data: [{ id: null, url: thumb, thumb }],
      model: 2,
      alias: '大图',
      banner_url: '',
      pc_banner_url: '',
    };
    // Both payload and style are stored as JSON text, so readers must parse them. A null
    // description becomes an empty brief, though the payload keeps the null.
    const text = { payload: JSON.stringify(info), brief: given.desc ?? '', style: JSON.stringify(cover) };
    create(call, { catalog: 'doc', series: 'live', alias: title, thumb, text: () => text });
  }),
} satisfies Record<string, Endpoint>;
