import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';

const Shown = createContext(true);

/** Tells its content whether it is visible. For content that stays mounted while it is hidden, such as a tab. */
export function InView({ value, children }: { value: boolean; children: ReactNode }) {
  const parent = use(Shown);
  return <Shown value={parent && value}>{children}</Shown>;
}

/** Whether this component is visible: no other page, dialog or tab covers it. */
export function useInView(): boolean {
  const isFocused = useIsFocused();
  return use(Shown) && isFocused;
}

/** Calls `act` whenever the user returns to the tab that contains this component. */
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
