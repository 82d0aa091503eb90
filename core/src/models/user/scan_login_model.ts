import { int, model, text } from '~/core/src/models/model';

/** What the platform says to a scanned key: status 1 means yes. */
export class ScanLoginModel extends model('ScanLoginModel', {
  status: int(),
  message: text(),
}) {}
