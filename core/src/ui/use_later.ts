import { useEffect, useRef } from 'react';

/** Does something after a while, unless the component has gone by then. */
export function useLater(): (milliseconds: number, step: () => unknown) => void {
  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  return (milliseconds, step) => void setTimeout(() => isHere.current && step(), milliseconds);
}
