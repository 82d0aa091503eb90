/** Tells the app how high the page is, now and whenever that changes. */
(() => {
  const { body, documentElement } = document;
  for (const one of [documentElement, body, document.querySelector('#app'), document.querySelector('.popup-container')])
    one?.style.setProperty('height', 'auto', 'important');

  /** With the margins around the content; 0 when all of it lies over the page. */
  const height = () => body.scrollHeight && Math.max(body.scrollHeight, documentElement.offsetHeight);
  let told;
  const tell = () => {
    if (height() === told) return;
    told = height();
    app.call('InAppWebView', told);
  };
  tell();
  if (globalThis.tellsHeight) return;
  globalThis.tellsHeight = true;
  const mutations = new MutationObserver(tell);
  const sizes = new ResizeObserver(tell);
  mutations.observe(body, { attributes: true, childList: true, subtree: true });
  sizes.observe(body);
  // A page that grows because its view did would grow without end. It gets a screen, and scrolls by itself.
  addEventListener('resize', () => {
    if (height() <= told) return;
    mutations.disconnect();
    sizes.disconnect();
    app.call('InAppWebView', 0);
  });
})();
