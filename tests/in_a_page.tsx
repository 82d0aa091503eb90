import { NavigationContext } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';

type Navigation = ComponentProps<typeof NavigationContext.Provider>['value'];
const navigation = { isFocused: () => true, addListener: () => () => {} } as never as Navigation;

/** What is tested alone stands in a page that is in view. */
export const InAPage = ({ children }: { children: ReactNode }) => (
  <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
);
