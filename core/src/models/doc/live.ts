import { int, model, text } from '~/core/src/models/model';

/** Limits for the media of a live broadcast: pictures in KB, films in minutes. */
export class LiveLimits extends model('LiveLimits', {
  liveCoverLimit: int('live_cover_limit'),
  liveAppointImageLimit: int('live_appoint_image_limit'),
  liveAppointVideoDurationLimit: int('live_appoint_video_duration_limit'),
}) {}

/** The addresses to send a live broadcast to, and to watch it at. */
export class LiveStream extends model('LiveStream', { pushUrl: text('push_url'), pullUrl: text('pull_url') }) {}
