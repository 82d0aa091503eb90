import { NavigationContext } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';

type Navigation = ComponentProps<typeof NavigationContext.Provider>['value'];
const navigation = { isFocused: () => true, addListener: () => () => {} } as never as Navigation;

/** A wrapper for components that need a visible page around them. */
export const InAPage = ({ children }: { children: ReactNode }) => (
  <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
);
