/** Calls the app, as soon as its bridge is there, and gives what it answers. */
globalThis.tell = async (name, ...values) => {
  if (!globalThis.app) await new Promise((ready) => addEventListener('app-ready', ready, { once: true }));
  return app.call(name, ...values);
};

/** Links lead to their place in the page, or to the system's browser. */
addEventListener('click', (event) => {
  const link = event.target.closest('a[href]');
  if (!link || event.defaultPrevented) return;
  event.preventDefault();
  const address = link.getAttribute('href');
  if (address.startsWith('#')) document.getElementById(address.slice(1))?.scrollIntoView();
  else tell('openLink', link.href);
});
