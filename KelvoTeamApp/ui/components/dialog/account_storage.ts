import type { Account } from '~/core/src/models/user/account';
import { S } from '~/core/src/texts/l10n';
import { MemoryUntil } from '~/core/src/util/memory_unit_transform';

/** The user's storage: a text with the used and the total size, and the used part from 0 to 1. */
export function storageOf({ used, total }: Pick<Account, 'used' | 'total'>): { text: string; fraction: number } {
  const usedText = used ? `${S.hasbBeenUsed}${MemoryUntil.getRollupSize(used)},` : '';
  const text = `${usedText}${S.gong}${MemoryUntil.getRollupSize(total) || '0M'}`;
  return { text, fraction: total ? Math.min(1, Math.max(0, (used ?? 0) / total)) : 0 };
}
