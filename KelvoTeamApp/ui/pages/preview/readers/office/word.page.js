/** A picture that is wider than the screen is drawn smaller. Where it lay on the paper says nothing here. */
function fitPicture(picture) {
  const { width, height } = picture.style;
  if (width && height) picture.style.aspectRatio = `${Number.parseFloat(width)} / ${Number.parseFloat(height)}`;
  const place = picture.parentElement.style;
  if (place.width !== '100%') place.width = 'auto';
  Object.assign(place, { height: 'auto', maxWidth: '100%', left: 0, top: 0 });
}

/** No column gets narrower than on paper, unless there is room for four letters: a table that needs more moves sideways. */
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

/** Texts follow the screen's width. Web pages that a document may hold are left out. Tells whether a table moves sideways. */
globalThis.drawWord = async (file) => {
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
