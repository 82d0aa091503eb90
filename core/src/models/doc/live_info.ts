import { id, int, model, text } from '~/core/src/models/model';

/** The live broadcast of a manuscript. */
export class LiveInfo extends model('LiveInfo', {
  liveId: id('live_id'),
  source: text(),
  liveUrl: text('live_url'),
  replayUrl: text('replay_url'),
  status: int(),
  voiceType: int('voice_type'),
  readCount: int('read_count'),
  recordStatus: int('record_status'),
  avatar: text(),
  startTime: int('start_time'),
  endTime: int('end_time'),
  /** Shown while nothing is broadcast: 0 for a picture, anything else for a film. */
  appointType: int('appoint_type'),
  appointUrl: text('appoint_url'),
  /** HTML. */
  desc: text(),
  playType: int('play_type'),
}) {}
