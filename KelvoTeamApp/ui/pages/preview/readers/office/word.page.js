/** Texts follow the screen's width. Web pages that a document may hold are left out. */
globalThis.drawWord = (file) =>
  docx.renderAsync(file, document.body, undefined, {
    inWrapper: false,
    ignoreWidth: true,
    ignoreHeight: true,
    renderAltChunks: false,
    useBase64URL: true,
  });
