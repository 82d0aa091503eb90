/** Calls a handler of the app, as soon as the bridge is ready, and resolves to its result. */
self.tell = async (name, ...values) => {
  if (!self.app) await new Promise((ready) => addEventListener('app-ready', ready, { once: true }));
  return app.call(name, ...values);
};

/** Links scroll to their target in the page, or open in the system's browser. */
addEventListener('click', (event) => {
  const link = event.target.closest('a[href]');
  if (!link || event.defaultPrevented) return;
  event.preventDefault();
  const address = link.getAttribute('href');
  if (address.startsWith('#')) document.getElementById(address.slice(1))?.scrollIntoView();
  else tell('openLink', link.href);
});
