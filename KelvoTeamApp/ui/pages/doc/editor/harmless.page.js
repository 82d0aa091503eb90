// Runs in the editor's web view, after DOMPurify. Cleans the HTML that comes from the app, that is sent back, and that is pasted.

/** Keeps all that an author may have written, but nothing that could run in a page that shows the text later. */
const lenient = {
  // Pages with scripts parse the content of noscript as text, others as elements.
  FORBID_TAGS: ['script', 'noscript', 'base', 'meta'],
  ADD_TAGS: () => true,
  ADD_ATTR: (name) => !name.startsWith('on'),
  ALLOW_DATA_ATTR: false, // checks data attributes like all others: scripts of other pages may use them as addresses
  ALLOW_UNKNOWN_PROTOCOLS: true,
  HTML_INTEGRATION_POINTS: { 'annotation-xml': true, foreignobject: true, desc: true, title: true },
  SANITIZE_DOM: false,
};

/** Removes the fallback text of an iframe, and cleans the page in its `srcdoc` like the text. */
DOMPurify.addHook('beforeSanitizeElements', (frame) => {
  if (frame.localName !== 'iframe') return;
  const before = frame.outerHTML;
  frame.textContent = '';
  if (frame.srcdoc) frame.srcdoc = DOMPurify.sanitize(frame.srcdoc, lenient);
  if (frame.outerHTML !== before) DOMPurify.removed.push({ element: frame });
});

/** For each name of an unknown element: whether DOMPurify removes it. */
const isRemoved = new Map();

/**
 * DOMPurify removes unknown elements that are named like a part of SVG or MathML, such as <text> and <view>, with all their
 * content. Here only the tags are removed, and the content is cleaned like the rest.
 */
DOMPurify.addHook('beforeSanitizeElements', (element) => {
  if (!(element instanceof HTMLUnknownElement) || !element.hasChildNodes()) return;
  const { localName } = element;
  if (!isRemoved.has(localName)) isRemoved.set(localName, !DOMPurify.sanitize(element.cloneNode(), lenient));
  if (!isRemoved.get(localName)) return;
  element.replaceWith(...element.childNodes);
  DOMPurify.removed.push({ element });
});

/** Returns the HTML unchanged if nothing in it could run, otherwise cleaned. */
function harmless(html) {
  // Parsed as a whole document, because the page that shows the text takes over the attributes of a <body> in it. The three
  // signs at the end close a tag that the text leaves open, as the HTML behind the text would do in that page.
  DOMPurify.sanitize(`${html}'">`, { ...lenient, WHOLE_DOCUMENT: true });
  if (DOMPurify.removed.length === 0) return html;
  // The result is checked again: after a removal, the rest may be parsed differently.
  return harmless(DOMPurify.sanitize(html, { ...lenient, FORCE_BODY: true }));
}

Object.assign(window, { harmless, lenient });
