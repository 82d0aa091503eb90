import { useState } from 'react';

/** Levels that open in place, one below the other, such as folders. The way back leads up, and from the first one out. */
export function useLevels<Level>(first: Level, leave: () => void) {
  const [path, setPath] = useState([first]);
  const isDeep = path.length > 1;
  return {
    level: path.at(-1) as Level,
    isDeep,
    open: (level: Level) => setPath([...path, level]),
    /** Back to the first level. */
    restart: () => setPath([first]),
    back: () => (isDeep ? setPath(path.slice(0, -1)) : leave()),
  };
}
