/** Some programs list parts in the file that it doesn't contain. The reader fails on these, so they are removed from the list. */
async function withoutMissingParts(file) {
  const zip = await JSZip.loadAsync(file);
  const name = '[Content_Types].xml';
  const types = await zip.file(name).async('text');
  const kept = types.replace(/<Override\s[^>]*PartName="\/([^"]+)"[^>]*>/g, (entry, part) =>
    zip.files[part] ? entry : '',
  );
  return kept === types ? file : zip.file(name, kept).generateAsync({ type: 'arraybuffer' });
}

/** Shows all slides in a column, as wide as the screen. */
self.drawSlides = async (file) => {
  const { clientWidth: width, clientHeight: height } = document.documentElement;
  const previewer = pptxPreview.init(document.body, { width, height });
  await previewer.preview(await withoutMissingParts(file));
  if (previewer.slideCount === 0) throw new Error('no slides');
};
