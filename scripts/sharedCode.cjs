/* global __dirname */
// The bundler puts all code that any two screens share into one file and has the page load it first: the checkout's code
// would come before the sign-in. Here that file is cut by which of the first screens need what, and each screen fetches
// its own parts (`src/platform/screenCode.web.ts`).
const { createHash } = require('node:crypto');
const { readdirSync, readFileSync, rmSync, writeFileSync } = require('node:fs');
const { join, sep } = require('node:path');

/** The areas that a visit begins with. */
const FIRST_AREAS = ['signin', 'home', 'catalogue'];
/** Folders of theirs that come on demand: what only these need is no part of a first screen. */
const ON_DEMAND = ['home/popUps'];
/** Built code knows modules by number only, so each of these areas counts in a range of its own. */
const RANGE = 100_000;
const SCRIPTS = '/_expo/static/js/web/';

/** Wraps the bundler's way of numbering modules. */
const numberedByArea = (createFactory) => () => {
  const numberOf = createFactory();
  const folderOf = (area) => join(__dirname, '../src/screens', area) + sep;
  const [folders, later] = [FIRST_AREAS.map(folderOf), ON_DEMAND.map(folderOf)];
  return (path, context) => {
    const id = numberOf(path, context);
    const holdsIt = (folder) => path.startsWith(folder);
    return typeof id === 'number' && !later.some(holdsIt) ? id + RANGE * (folders.findIndex(holdsIt) + 1) : id;
  };
};

/** The modules that a built file defines, each with the ones that it can't run without. None of them is run. */
function modulesOf(code) {
  const modules = [];
  new Function('__d', code)((factory, id, map = []) => {
    const { paths = {}, ...numbered } = map;
    const needs = Object.values(numbered);
    Object.keys(paths).forEach((onDemand) => needs.splice(needs.indexOf(Number(onDemand)), 1));
    modules.push({ id, needs, code: `__d(${factory},${id},${JSON.stringify(map)});` });
  });
  return modules;
}

/** All that `start` leads to, itself too. */
function reach(start, next) {
  const found = new Set(start);
  for (const one of found) next(one).forEach((other) => found.add(other));
  return found;
}

/**
 * Cuts the `shared` modules into parts. `partsFor` tells which of them some modules need, in an order in which none
 * comes before one that it builds on.
 */
function cut(shared, others) {
  const needs = new Map([...shared, ...others].map((module) => [module.id, module.needs]));
  const neededBy = (ids) => reach(ids, (id) => needs.get(id) ?? []);
  const ofAreas = FIRST_AREAS.map((_, index) => neededBy([...needs.keys()].filter((id) => Math.floor(id / RANGE) === index + 1)));

  const parts = new Map();
  const partOf = new Map();
  for (const module of shared) {
    const users = FIRST_AREAS.filter((_, index) => ofAreas[index].has(module.id));
    const name = users.join('-') || 'later';
    if (!parts.has(name)) parts.set(name, { name, users: users.length, modules: [] });
    parts.get(name).modules.push(module);
    partOf.set(module.id, parts.get(name));
  }
  const holding = (ids) => [...neededBy(ids)].flatMap((id) => partOf.get(id) ?? []);
  const below = new Map([...parts.values()].map((part) => [part, [...new Set(holding(part.modules.map(({ id }) => id)))]]));
  return {
    parts: [...parts.values()],
    partsFor: (ids) => [...reach(holding(ids), (part) => below.get(part))].sort((a, b) => b.users - a.users),
  };
}

/**
 * A module that one screen imports and the entry fetches on demand lies in the common file, and the bundler tells the
 * entry no file for it. Here it is told that one.
 */
const pointingAt = (common, sharedIds, entry) =>
  entry.replace(/\{(?:"\d+":(?:\d+|null),)+"paths":\{[^{}]*\}\}/g, (text) => {
    const { paths, ...numbered } = JSON.parse(text);
    for (const id of Object.values(numbered)) if (sharedIds.has(id)) paths[id] ??= common;
    return JSON.stringify({ ...numbered, paths });
  });

/** Does so to a built app, and tells its page what each file that comes on demand stands for. Gives the reason when it can't. */
function splitSharedCode(folder) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  const [tag, common] = /<script src="([^"]*__common[^"]*)" defer><\/script>/.exec(html) ?? [];
  if (!common) return `${page} names no common file, so the code of all screens would load before the first.\nDoes the bundler call that file something else now? See scripts/sharedCode.cjs.`;

  const sharedIds = new Set(modulesOf(readFileSync(join(folder, common), 'utf8')).map(({ id }) => id));

  // A module that is both shared and fetched on demand points to the common file. It gets a name of its own.
  const sharedOnDemand = new Set();
  const codeOf = new Map();
  for (const path of readdirSync(join(folder, SCRIPTS)).flatMap((name) => (name.endsWith('.js') ? SCRIPTS + name : []))) {
    const built = readFileSync(join(folder, path), 'utf8');
    const isEntry = path !== common && html.includes(path);
    const code = (isEntry ? pointingAt(common, sharedIds, built) : built).replace(/"(\d+)":"[^"]*\/__common-[^"]*"/g, (_, id) => {
      sharedOnDemand.add(Number(id));
      return `"${id}":"shared ${id}"`;
    });
    writeFileSync(join(folder, path), code);
    codeOf.set(path, code);
  }

  const onDemand = [...codeOf].filter(([path]) => !html.includes(path)).map(([path, code]) => ({ path, modules: modulesOf(code) }));
  const { parts, partsFor } = cut(modulesOf(codeOf.get(common)), onDemand.flatMap(({ modules }) => modules));
  for (const part of parts) {
    const code = part.modules.map((module) => module.code).join('\n');
    part.path = `${SCRIPTS}shared-${part.name}-${createHash('md5').update(code).digest('hex')}.js`;
    writeFileSync(join(folder, part.path), code);
  }
  rmSync(join(folder, common));

  const pathsFor = (ids) => partsFor(ids).map(({ path }) => path);
  const files = [
    ...onDemand.map(({ path, modules }) => [path, [...pathsFor(modules.map(({ id }) => id)), path]]).filter(([, paths]) => paths.length > 1),
    ...[...sharedOnDemand].map((id) => [`shared ${id}`, pathsFor([id])]),
  ];
  writeFileSync(page, html.replace(tag, () => `<script>screenFiles=${JSON.stringify(Object.fromEntries(files))}</script>`));
  return null;
}

module.exports = { cut, numberedByArea, pointingAt, splitSharedCode };
