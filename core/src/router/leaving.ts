import { createContext, type ReactElement, useEffect, useState } from 'react';

/** How long what lies over the pages takes to leave, in milliseconds. */
export const LEAVING = 200;

/** True in a dialog or sheet that has been closed and only plays its way out. */
export const IsLeaving = createContext(false);

type Dialog = { key: string; element: ReactElement | undefined; isHidden: boolean };

/** The dialogs that were in view and have been closed within the last moment. */
export function useLeaving(open: Dialog[]): Dialog[] {
  const [before, setBefore] = useState(open);
  const [leaving, setLeaving] = useState<Dialog[]>([]);
  if (
    open.length !== before.length ||
    open.some((one, at) => one.key !== before[at]?.key || one.isHidden !== before[at].isHidden)
  ) {
    setBefore(open);
    const gone = before.filter(({ key, isHidden }) => !isHidden && open.every((one) => one.key !== key));
    setLeaving([...leaving, ...gone]);
  }
  useEffect(() => {
    if (leaving.length === 0) return;
    const timer = setTimeout(() => setLeaving([]), LEAVING);
    return () => clearTimeout(timer);
  }, [leaving]);
  // A browser can bring one back at once.
  return leaving.filter(({ key }) => open.every((one) => one.key !== key));
}
