import type { ScanLoginModel } from '~/core/src/models/user/scan_login_model';
import type { Reply } from '~/core/src/networking/base_api';

/** The platform's reason for refusing a scanned code, or `otherwise` if it gives none. */
export function refusalIn({ data, message }: Reply<ScanLoginModel | null>, otherwise: string): string {
  if (!data) return message || otherwise;
  return (data.status !== null && data.message) || otherwise;
}
