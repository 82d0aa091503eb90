const { createHash } = require('node:crypto');

/** What the same pages share is a chunk of its own from this size on; smaller things travel together. */
const LARGE = 30_000;

/** A file's name with the hash of what is in it now. */
const named = (name, source) => name.replace(/[0-9a-f]{32}/, createHash('md5').update(source).digest('hex'));

/** The modules in a chunk's source, by their numbers: the text of each and the numbers of those that it needs. */
function modulesIn({ source }) {
  const texts = source.split(/\n(?=__d\()/).slice(1);
  return new Map(
    texts.map((text) => {
      const [, id, needs] = /.*\},(\d+),([[{].*)\);/s.exec(text);
      return [id, { text, needs: needs.replace(/"[^"]*"/g, '').match(/\d+/g) ?? [] }];
    }),
  );
}

/** Runs in the browser: a page's chunk comes together with the shared ones that it needs. */
function loadTogether(chunks) {
  let load;
  const loadAll = (path) => Promise.all((chunks[path] ?? [path]).map((one) => load(one)));
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    get: () => loadAll,
    set(given) {
      load = given;
    },
  });
}

/**
 * Metro puts everything that two pages share into one chunk, for which every start then waits. Here that chunk holds
 * the first page with all that it needs. What the second one needs comes with that, the rest with whoever needs it.
 */
function splitCommon(build, [firstPage, secondPage]) {
  const { artifacts } = build;
  const common = artifacts?.find(({ filename }) => filename.includes('/__common-'));
  // Phones and the development server have no such chunk; source maps would no longer fit.
  if (!common || artifacts.some(({ type }) => type === 'map')) return build;

  const modules = modulesIn(common);
  /** The shared modules that a chunk needs, directly or not. */
  const sharedBy = (chunk) => {
    const found = new Set([...modulesIn(chunk).values()].flatMap(({ needs }) => needs));
    for (const id of found) for (const next of modules.get(id)?.needs ?? []) found.add(next);
    return [...found].filter((id) => modules.has(id));
  };
  const textOf = (ids) => ids.map((id) => modules.get(id).text).join('\n');

  const pages = artifacts.filter(({ type, metadata }) => type === 'js' && metadata.isAsync);
  const entry = artifacts.find(({ source, metadata }) => !metadata.isAsync && /^__r\(/m.test(source));
  const first = pages.find(({ filename }) => filename.includes(`/${firstPage}-`));
  const atStart = new Set([...sharedBy(entry), ...sharedBy(first)]);

  const users = new Map([...modules.keys()].map((id) => [id, []]));
  for (const page of pages) for (const id of sharedBy(page)) users.get(id).push(`/${page.filename}`);
  const later = [...modules.keys()].filter((id) => !atStart.has(id));
  const alike = (id) => later.filter((other) => users.get(other).join() === users.get(id).join());
  const large = later.filter((id) => alike(id)[0] === id && textOf(alike(id)).length >= LARGE).map(alike);
  const small = later.filter((id) => !large.flat().includes(id));
  const isSoon = (id) => users.get(id).some((page) => page.includes(`/${secondPage}-`));

  const together = Object.fromEntries(pages.map(({ filename }) => [`/${filename}`, [`/${filename}`]]));
  const chunks = [...large, small.filter(isSoon), small.filter((id) => !isSoon(id))].map((ids, index) => {
    const source = textOf(ids);
    const filename = named(common.filename.replace('__common', `shared${index}`), source);
    for (const page of new Set(ids.flatMap((id) => users.get(id)))) together[page].push(`/${filename}`);
    return { ...common, filename, source, metadata: { ...common.metadata, isAsync: true } };
  });

  const firstPageItself = [...modulesIn(first).values()].map(({ text }) => text);
  together[`/${first.filename}`] = [];
  common.source = [textOf([...atStart]), ...firstPageItself].join('\n');
  common.filename = named(common.filename, common.source);
  entry.source = `(${loadTogether})(${JSON.stringify(together)});\n${entry.source}`;
  entry.filename = named(entry.filename, entry.source);
  entry.metadata.requires = entry.metadata.requires.map((name) =>
    name.includes('/__common-') ? common.filename : name,
  );
  return { ...build, artifacts: [...artifacts.filter((one) => one !== first), ...chunks] };
}

module.exports = { splitCommon };
