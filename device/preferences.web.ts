import { createPreferences } from './preferences_memory';

/** Kept values, read at once: they lie in the browser's own store. */
export const preferences = createPreferences();
