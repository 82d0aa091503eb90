/** Shrinks a picture to the width of the screen, and removes its position on the paper. */
function fitPicture(picture) {
  const { width, height } = picture.style;
  if (width && height) picture.style.aspectRatio = `${Number.parseFloat(width)} / ${Number.parseFloat(height)}`;
  const place = picture.parentElement.style;
  if (place.width !== '100%') place.width = 'auto';
  Object.assign(place, { height: 'auto', maxWidth: '100%', left: 0, top: 0 });
}

/**
 * Sets a minimum width for each column: its width on paper, but not more than four characters. Returns whether the table is still
 * wider than the screen, so that it scrolls horizontally.
 */
function fitTable(table) {
  const columns = [...table.querySelectorAll(':scope > colgroup > col')];
  const widths = columns.map(({ style }) => Number.parseFloat(style.width) || 0);
  for (const { cells } of table.rows) {
    let at = 0;
    for (const cell of cells) {
      const width = widths.slice(at, at + cell.colSpan).reduce((sum, one) => sum + one, 0);
      cell.style.minWidth = `min(${width}pt, 4em)`;
      at += cell.colSpan;
    }
  }
  if (table.parentElement.closest('table')) return false;
  const frame = Object.assign(document.createElement('div'), { className: 'table' });
  table.replaceWith(frame);
  frame.append(table);
  return frame.scrollWidth > frame.clientWidth;
}

/** Renders a document in the width of the screen, without embedded web pages. Resolves to whether a table scrolls horizontally. */
self.drawWord = async (file) => {
  await docx.renderAsync(file, document.body, undefined, {
    inWrapper: false,
    ignoreWidth: true,
    ignoreHeight: true,
    renderAltChunks: false,
    useBase64URL: true,
  });
  for (const picture of document.querySelectorAll('section.docx img')) fitPicture(picture);
  return [...document.querySelectorAll('section.docx table')].map(fitTable).includes(true);
};
