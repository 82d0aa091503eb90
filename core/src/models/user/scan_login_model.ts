import { int, model, text } from '~/core/src/models/model';

/** The reply to a scanned sign-in code. Status 1 means accepted. */
export class ScanLoginModel extends model('ScanLoginModel', {
  status: int(),
  message: text(),
}) {}
