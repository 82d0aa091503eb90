import { int, model, text } from '~/core/src/models/model';

/** How large the media of a live broadcast may be: pictures in KB, films in minutes. */
export class LiveLimits extends model('LiveLimits', {
  liveCoverLimit: int('live_cover_limit'),
  liveAppointImageLimit: int('live_appoint_image_limit'),
  liveAppointVideoDurationLimit: int('live_appoint_video_duration_limit'),
}) {}

/** Where a live broadcast is sent to, and where it is watched. */
export class LiveStream extends model('LiveStream', { pushUrl: text('push_url'), pullUrl: text('pull_url') }) {}
