import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';

const Shown = createContext(true);

/** Stands around what stays alive while it is out of sight, such as a tab. */
export function InView({ value, children }: { value: boolean; children: ReactNode }) {
  const parent = use(Shown);
  return <Shown value={parent && value}>{children}</Shown>;
}

/** False while another page, dialog or tab covers this place. */
export function useInView(): boolean {
  const isFocused = useIsFocused();
  return use(Shown) && isFocused;
}

/** Acts whenever the user comes back to the tab in which this place stands. */
export function useTabReturn(act: () => unknown): void {
  const isShown = use(Shown);
  const wasShown = useRef(false);
  const comeBack = useEffectEvent(act);
  useEffect(() => {
    if (!isShown) return;
    if (wasShown.current) comeBack();
    wasShown.current = true;
  }, [isShown]);
}
