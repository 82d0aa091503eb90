/** Reports the height of the page to the app, now and after each change. */
(() => {
  const { body, documentElement } = document;
  for (const one of [documentElement, body, document.querySelector('#app'), document.querySelector('.popup-container')])
    one?.style.setProperty('height', 'auto', 'important');

  /** Includes the margins around the content. 0 if all elements are positioned outside the normal flow. */
  const height = () => body.scrollHeight && Math.max(body.scrollHeight, documentElement.offsetHeight);
  let told;
  const tell = () => {
    if (height() === told) return;
    told = height();
    app.call('InAppWebView', told);
  };
  tell();
  if (self.tellsHeight) return;
  self.tellsHeight = true;
  const mutations = new MutationObserver(tell);
  const sizes = new ResizeObserver(tell);
  mutations.observe(body, { attributes: true, childList: true, subtree: true });
  sizes.observe(body);
  // If the page grows with its web view, both would grow without end. With 0, the view gets a fixed height and scrolls.
  addEventListener('resize', () => {
    if (height() <= told) return;
    mutations.disconnect();
    sizes.disconnect();
    app.call('InAppWebView', 0);
  });
})();
