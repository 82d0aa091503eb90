import { createContext, type ReactElement, useEffect, useState } from 'react';

/** Milliseconds that the closing animation of a dialog or sheet takes. */
export const LEAVING = 200;

/** True in a dialog or sheet that is closed already and only plays its closing animation. */
export const IsLeaving = createContext(false);

type Dialog = { key: string; element: ReactElement | undefined; isHidden: boolean };

/** The closed dialogs whose closing animation still runs. */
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
  // The browser's forward button can open a dialog again while it is closing.
  return leaving.filter(({ key }) => open.every((one) => one.key !== key));
}
