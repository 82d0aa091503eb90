// Films and sounds. In the editor they are pictures: beside real films, browsers and the engine put words into other paragraphs, and
// delete other text or nothing.

/** The picture of a film that has none. The page draws the same sign on all. */
const NO_POSTER = `data:image/svg+xml,${escape('<svg xmlns="http://www.w3.org/2000/svg" width="640" height="360"/>')}`;

/** Called before the first text. */
function keepFilms() {
  editor.parser.addNodeFilter('video,audio', (films) => {
    for (const film of films) {
      film.attr({
        'x-name': film.name,
        'x-content': tinymce.html.Serializer({ inner: true }, editor.schema).serialize(film),
        'data-mce-src': film.attr('src') || '', // what the engine returns as `src`
        src: film.attr('poster') || NO_POSTER,
        alt: film.name === 'video' ? '视频' : '音频',
        'data-mce-placeholder': '1', // otherwise the engine returns NO_POSTER
      });
      film.name = 'img';
      film.empty();
      register({ localName: 'img', attributes: film.attributes });
    }
  });
  editor.serializer.addAttributeFilter('x-content', (films) => {
    for (const film of films) {
      film.append(Object.assign(new tinymce.html.Node('#text', 3), { value: film.attr('x-content'), raw: true }));
      film.attr({ 'x-content': null, alt: null });
    }
  });
}

addEventListener('editor-ready', () => {
  // At a tap, the engine selects a picture or line. But the next word must not replace a film or line.
  editor.on('click', ({ target }) => {
    if (!target.matches('img[x-name], hr')) return;
    editor.selection.collapse();
    editor.nodeChanged();
  });
});

Object.assign(window, { keepFilms });
