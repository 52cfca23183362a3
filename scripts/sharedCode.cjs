/* global __dirname */
// The bundler puts all code that two or more screens share into one file, which the page loads first: even the checkout's code
// would load before the sign-in. This script splits that file by which of the first screens need what, and each screen loads
// only its own parts (`src/platform/screenCode.web.ts`).
const { createHash } = require('node:crypto');
const { readdirSync, readFileSync, rmSync, writeFileSync } = require('node:fs');
const { join, sep } = require('node:path');

/** The areas that a visit begins with. */
const FIRST_AREAS = ['signin', 'home', 'catalogue'];
/** Folders in these areas that load on demand, so they don't count as part of a first screen. */
const ON_DEMAND = ['home/popUps'];
/** In built code modules have only numbers, so each of these areas gets its own range. */
const RANGE = 100_000;
const SCRIPTS = '/_expo/static/js/web/';
/** Has Chromium compile a whole file in the background, instead of each function when it is first called. */
const COMPILE_HINT = '//# allFunctionsCalledOnLoad\n';

/** Wraps the bundler's way of numbering modules. */
const numberedByArea = (createFactory) => () => {
  const numberOf = createFactory();
  const folderOf = (area) => join(__dirname, '../src/screens', area) + sep;
  const [folders, later] = [FIRST_AREAS.map(folderOf), ON_DEMAND.map(folderOf)];
  return (path, context) => {
    const id = numberOf(path, context);
    const contains = (folder) => path.startsWith(folder);
    return typeof id === 'number' && !later.some(contains) ? id + RANGE * (folders.findIndex(contains) + 1) : id;
  };
};

/** The modules in a built file, each with those that it needs to run. None of them is executed. */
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

/** `start` and everything that can be reached from it. */
function reach(start, next) {
  const found = new Set(start);
  for (const one of found) next(one).forEach((other) => found.add(other));
  return found;
}

/**
 * Splits the `shared` modules into parts. `partsFor` returns the parts that some modules need, each after the parts on which
 * it depends.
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
 * If one screen imports a module and the entry loads it on demand, the module is in the common file, but the bundler gives
 * the entry no path to it. This adds the path.
 */
const pointingAt = (common, sharedIds, entry) =>
  entry.replace(/\{(?:"\d+":(?:\d+|null),)+"paths":\{[^{}]*\}\}/g, (text) => {
    const { paths, ...numbered } = JSON.parse(text);
    for (const id of Object.values(numbered)) if (sharedIds.has(id)) paths[id] ??= common;
    return JSON.stringify({ ...numbered, paths });
  });

/** Splits the common file of a built app, and lists in its page which files each screen needs. Returns the reason if that fails. */
function splitSharedCode(folder) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  const [tag, common] = /<script src="([^"]*__common[^"]*)" defer><\/script>/.exec(html) ?? [];
  if (!common)
    return `${page} names no common file, so the code of all screens would load before the first.\nDoes the bundler call that file something else now? See scripts/sharedCode.cjs.`;

  const sharedIds = new Set(modulesOf(readFileSync(join(folder, common), 'utf8')).map(({ id }) => id));

  // A module that is both shared and loaded on demand refers to the common file, which is removed below. So it gets a name instead.
  const sharedOnDemand = new Set();
  const codeOf = new Map();
  for (const path of readdirSync(join(folder, SCRIPTS)).flatMap((name) => (name.endsWith('.js') ? SCRIPTS + name : []))) {
    const built = readFileSync(join(folder, path), 'utf8');
    const isEntry = path !== common && html.includes(path);
    const code = (isEntry ? pointingAt(common, sharedIds, built) : built).replace(/"(\d+)":"[^"]*\/__common-[^"]*"/g, (_, id) => {
      sharedOnDemand.add(Number(id));
      return `"${id}":"shared ${id}"`;
    });
    writeFileSync(join(folder, path), COMPILE_HINT + code);
    codeOf.set(path, code);
  }

  const onDemand = [...codeOf].filter(([path]) => !html.includes(path)).map(([path, code]) => ({ path, modules: modulesOf(code) }));
  const { parts, partsFor } = cut(
    modulesOf(codeOf.get(common)),
    onDemand.flatMap(({ modules }) => modules),
  );
  for (const part of parts) {
    const code = part.modules.map((module) => module.code).join('\n');
    part.path = `${SCRIPTS}shared-${part.name}-${createHash('md5').update(code).digest('hex')}.js`;
    writeFileSync(join(folder, part.path), COMPILE_HINT + code);
  }
  rmSync(join(folder, common));

  const pathsFor = (ids) => partsFor(ids).map(({ path }) => path);
  const files = [
    ...onDemand.map(({ path, modules }) => [path, [...pathsFor(modules.map(({ id }) => id)), path]]).filter(([, paths]) => paths.length > 1),
    ...[...sharedOnDemand].map((id) => [`shared ${id}`, pathsFor([id])]),
  ];
  writeFileSync(
    page,
    html.replace(tag, () => `<script>screenFiles=${JSON.stringify(Object.fromEntries(files))}</script>`),
  );
  return null;
}

module.exports = { cut, numberedByArea, pointingAt, splitSharedCode };
