import { useEffect, useState } from 'react';

/** A signal that is aborted when the component unmounts, for requests that must not outlive their page. */
export function useGone(): AbortSignal {
  const [controller] = useState(() => new AbortController());
  useEffect(() => () => controller.abort(), [controller]);
  return controller.signal;
}
