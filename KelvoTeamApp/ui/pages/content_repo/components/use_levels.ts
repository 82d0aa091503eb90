import { useState } from 'react';

/** For folders and other levels that open within one page. `back` shows the level above; on the first it calls `leave`. */
export function useLevels<Level>(first: Level, leave: () => void) {
  const [path, setPath] = useState([first]);
  const isDeep = path.length > 1;
  return {
    level: path.at(-1) as Level,
    isDeep,
    open: (level: Level) => setPath([...path, level]),
    /** Shows the first level again. */
    restart: () => setPath([first]),
    back: () => (isDeep ? setPath(path.slice(0, -1)) : leave()),
  };
}
