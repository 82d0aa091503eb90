import { useEffect, useState } from 'react';
import { markRead } from './open_channel';

/** Counts a channel as read once the first page of its list has come: what did not load was not read. */
export function useReadMark(msgType: string, { pages }: { pages: unknown[] }): void {
  const [hasCome, setHasCome] = useState(false);
  if (!hasCome && pages.length > 0) setHasCome(true);
  useEffect(() => {
    if (hasCome) void markRead(msgType);
  }, [hasCome, msgType]);
}
