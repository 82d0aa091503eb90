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

/** Runs in the browser: with each chunk come the shared ones that it needs. */
function loadWithNeeds(needs) {
  let load;
  const loadAll = (path) => Promise.all([path, ...(needs[path] ?? [])].map((one) => load(one)));
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    get: () => loadAll,
    set(given) {
      load = given;
    },
  });
}

/**
 * Metro puts everything that two pages share into one chunk, for which every start then waits. Here only what the
 * first page needs stays in it. What the second one needs comes with that, and the rest with the pages that need it.
 */
function splitCommon({ artifacts, ...rest }, [firstPage, secondPage]) {
  const common = artifacts.find(({ filename }) => filename.includes('/__common-'));
  if (!common || artifacts.some(({ type }) => type === 'map')) return { artifacts, ...rest };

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
  const together = (id) => later.filter((other) => users.get(other).join() === users.get(id).join());
  const large = later.filter((id) => together(id)[0] === id && textOf(together(id)).length >= LARGE).map(together);
  const small = later.filter((id) => !large.flat().includes(id));
  const isSoon = (id) => users.get(id).some((page) => page.includes(`/${secondPage}-`));

  const needs = Object.fromEntries(pages.map(({ filename }) => [`/${filename}`, []]));
  const chunks = [...large, small.filter(isSoon), small.filter((id) => !isSoon(id))].map((ids, index) => {
    const source = textOf(ids);
    const filename = named(common.filename.replace('__common', `shared${index}`), source);
    for (const page of new Set(ids.flatMap((id) => users.get(id)))) needs[page].push(`/${filename}`);
    return { ...common, filename, source, metadata: { ...common.metadata, isAsync: true } };
  });

  common.source = textOf([...atStart]);
  common.filename = named(common.filename, common.source);
  entry.source = `(${loadWithNeeds})(${JSON.stringify(needs)});\n${entry.source}`;
  entry.filename = named(entry.filename, entry.source);
  entry.metadata.requires = entry.metadata.requires.map((name) =>
    name.includes('/__common-') ? common.filename : name,
  );
  return { artifacts: [...artifacts, ...chunks], ...rest };
}

module.exports = { splitCommon };
