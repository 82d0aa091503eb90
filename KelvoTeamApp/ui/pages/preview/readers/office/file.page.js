/** Bytes per call. */
const PART = 1 << 20;

/** Fetches the file from the app and calls `draw`, which resolves to whether a part of the page scrolls horizontally. */
self.showFile = async (draw) => {
  try {
    const parts = [];
    for (let at = 0; ; at += PART) {
      const text = await tell('filePart', at, PART);
      if (!text) break;
      parts.push(Uint8Array.from(atob(text), (char) => char.charCodeAt(0)));
    }
    if (parts.length === 0) throw new Error('an empty file');
    tell('fileShown', await draw(await new Response(new Blob(parts)).arrayBuffer()));
  } catch (error) {
    console.warn(String(error));
    tell('fileUnreadable');
  }
};
