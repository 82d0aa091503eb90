import type { ScanLoginModel } from '~/core/src/models/user/scan_login_model';
import type { Reply } from '~/core/src/networking/base_api';

/** What the platform says against a scanned key; `otherwise` where it says nothing. */
export function refusalIn({ data, message }: Reply<ScanLoginModel | null>, otherwise: string): string {
  if (!data) return message || otherwise;
  return (data.status !== null && data.message) || otherwise;
}
