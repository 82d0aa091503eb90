import { useState } from 'react';
import { enterFolder } from '~/device/screen/covered_pages';

/**
 * For folders that open within one page. `title` is the name of the first level, where `folder` is undefined. `back` shows the
 * level above; on the first it calls `leave`.
 */
export function useLevels<Folder extends { alias: string | null }>(title: string, leave: () => void) {
  const [path, setPath] = useState<Folder[]>([]);
  const nameIn = (folders: Folder[]) => folders.at(-1)?.alias ?? title;
  function show(folders: Folder[]) {
    setPath(folders);
    enterFolder(nameIn(folders));
  }
  return {
    folder: path.at(-1),
    name: nameIn(path),
    open: (folder: Folder) => show([...path, folder]),
    /** Shows the first level again. */
    restart: () => setPath([]),
    back: () => (path.length > 0 ? show(path.slice(0, -1)) : leave()),
  };
}
