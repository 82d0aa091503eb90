const PART = 1 << 20;

/** Fetches the file from the app and has it drawn. */
globalThis.showFile = async (draw) => {
  try {
    const parts = [];
    for (let at = 0; ; at += PART) {
      const text = await tell('filePart', at, PART);
      if (!text) break;
      parts.push(Uint8Array.from(atob(text), (char) => char.charCodeAt(0)));
    }
    await draw(await new Blob(parts).arrayBuffer());
    tell('fileShown');
  } catch (error) {
    console.warn(String(error));
    tell('fileUnreadable');
  }
};
