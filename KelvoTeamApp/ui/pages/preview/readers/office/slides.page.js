/** Some programs name parts that they never wrote, and the reader would then show no slide at all. */
async function withoutMissingParts(file) {
  const zip = await JSZip.loadAsync(file);
  const name = '[Content_Types].xml';
  const types = await zip.file(name).async('text');
  const kept = types.replace(/<Override\s[^>]*PartName="\/([^"]+)"[^>]*>/g, (entry, part) =>
    zip.files[part] ? entry : '',
  );
  return kept === types ? file : zip.file(name, kept).generateAsync({ type: 'arraybuffer' });
}

/** Slides stand one below the other, as wide as the screen. */
globalThis.drawSlides = async (file) => {
  const { clientWidth: width, clientHeight: height } = document.documentElement;
  const previewer = pptxPreview.init(document.body, { width, height });
  await previewer.preview(await withoutMissingParts(file));
  if (previewer.slideCount === 0) throw new Error('no slides');
};
