import { useEffect, useState } from 'react';

/** A signal that aborts when the component goes: for what should not outlive its page. */
export function useGone(): AbortSignal {
  const [controller] = useState(() => new AbortController());
  useEffect(() => () => controller.abort(), [controller]);
  return controller.signal;
}
