// biome-ignore lint/style/noRestrictedImports: all other files use the functions below.
import { create, type StateCreator } from 'zustand';
import { onSignOut } from './sign_out';

/** A store with what belongs to the signed-in user. When they sign out, it starts anew. */
export function userStore<T>(start: StateCreator<T>) {
  const store = create(start);
  onSignOut(() => store.setState(store.getInitialState(), true));
  return store;
}

/** A store with what belongs to the phone, whoever uses it. */
export const phoneStore = create;
