import { useState } from 'react';
import { Global } from '~/core/src/configuration/global';
import { type EventType, useEvent } from './event_bus_util';

/** The signed-in account, read when the component appears and at each such event. */
export function useAccount(changed: keyof EventType) {
  const [account, setAccount] = useState(() => ({ ...Global.account }));
  useEvent(changed, () => setAccount({ ...Global.account }));
  return account;
}
