const listeners = new Set<() => void>();

/** Calls `forget` whenever the user signs out. Returns a function that removes it again. */
export function onSignOut(forget: () => void): () => void {
  listeners.add(forget);
  return () => void listeners.delete(forget);
}

/** The user has signed out. */
export function tellSignOut(): void {
  for (const forget of listeners) forget();
}
