import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, use } from 'react';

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
