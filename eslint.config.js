/* global __dirname */
const { readdirSync, readFileSync } = require('node:fs');
const expo = require('eslint-config-expo/flat');

/** From the top down. A layer may import the layers below it, never one above. */
const layers = [
  'shell',
  'screens',
  'features',
  'components',
  'icons',
  'shopper',
  'store',
  'analytics',
  'api',
  'navigation',
  'config',
  'records',
  'utils',
  'platform',
];

/** The folders of `src/features`, also from the top down. */
const features = [
  'serverPage',
  'topBar',
  'menu',
  'profile',
  'wallet',
  'membership',
  'claims',
  'orders',
  'sections',
  'stores',
  'gifts',
  'wishlist',
  'reviews',
  'checkout',
  'payments',
  'cart',
  'bill',
  'rewards',
  'delivery',
  'addresses',
  'cards',
  'signin',
  'offerBar',
];

const foldersOf = (layer) =>
  readdirSync(`${__dirname}/src/${layer}`, { withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .map((entry) => entry.name);

const unplaced = foldersOf('features').filter((name) => !features.includes(name));
if (unplaced.length) throw new Error(`Give these features their place in eslint.config.js: ${unplaced.join(', ')}`);

const downwards = (folders) =>
  folders
    .map((target, index) => ({ target, from: folders.slice(0, index), message: 'This is in a higher layer; take a callback instead.' }))
    .slice(1);

const zones = [
  ...downwards(layers.map((layer) => `./src/${layer}`)),
  ...downwards(features.map((feature) => `./src/features/${feature}`)),
  ...foldersOf('screens').map((area) => ({
    target: `./src/screens/${area}`,
    from: './src/screens',
    except: [`./${area}`],
    message: 'An area imports no other; what both use belongs in src/features.',
  })),
];

/** One rule for each line of `colors.ts`. It rejects the colour and the similar values in the line's comment, in any notation. */
const namedColours = [...readFileSync(`${__dirname}/src/utils/colors.ts`, 'utf8').matchAll(/^export const (\w+) = (.*)/gm)].map(([, name, line]) => {
  const values = line.match(/#\w{6}/g).flatMap((value) => [value, value.replace(/#(.)\1(.)\2(.)\3/, '#$1$2$3')]);
  return { selector: `Literal[value=/^(${values.join('|')})$/i]`, message: `Use ${name} of utils/colors.` };
});

const facesByFamily = {
  selector: 'Property[key.name=/^font(Weight|Style)$/]',
  message: "Android would draw this in the system's face. Choose the family: 'demi', 'italic' or 'demiItalic'.",
};

const rowsThatDropTaps = {
  selector: "JSXOpeningElement:has(> JSXAttribute[name.name='horizontal']):not(:has(> JSXAttribute[name.name='keyboardShouldPersistTaps']))",
  message: 'On a phone the first tap in this row would only close the keyboard. Give it keyboardShouldPersistTaps="handled".',
};

const HOLDER_READ =
  ':matches([callee.name=/^(getCurrentRemoteConfig|getScreen|getZenno(Cashback)?Percentage)$/], [callee.object.name=/^(HomeStaticsData|CtaStatic)$/])';
const hooksWhileRendering = {
  selector: `:matches(FunctionDeclaration, VariableDeclarator[init.type=/Function/])[id.name=/^(use)?[A-Z]/] CallExpression${HOLDER_READ}:not(:function :function *)`,
  message:
    'Read while rendering, this never changes again. Use its hook: useStatics, useCtaStyle, useRemoteConfig, useScreenStrings, useZennoPercentage.',
};

const bareParts = {
  name: 'react-native',
  importNames: ['Modal', 'KeyboardAvoidingView', 'ActivityIndicator'],
  message: 'Use ModalWindow, platform/keyboard and Spinner.',
};

/** The app's own modules stand between the packages and the neighbours of the file. */
const importOrder = {
  groups: ['builtin', 'external', 'internal', 'parent', 'sibling', 'index'],
  pathGroups: [{ pattern: '@/**', group: 'internal' }],
  alphabetize: { order: 'asc', caseInsensitive: true },
};

/** These rules read other files too, so a cached result could be out of date. */
const leftToTypeScript = Object.fromEntries(
  ['default', 'export', 'named', 'namespace', 'no-unresolved', 'no-named-as-default', 'no-named-as-default-member'].map((name) => [
    `import/${name}`,
    'off',
  ]),
);

module.exports = [
  ...expo,
  { ignores: ['dist/*', '.expo/*', '.cache/*', 'node_modules/*', 'test-results/*'] },
  { rules: { 'import/order': ['error', importOrder], ...leftToTypeScript } },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      'import/no-restricted-paths': ['error', { zones }],
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-redeclare': 'off',
      '@typescript-eslint/no-require-imports': 'off',
      '@typescript-eslint/no-unused-vars': 'error',
    },
  },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    // Icons have their own colours, `platform` can't import from `utils`, and the remote defaults are the service's data.
    ignores: ['src/utils/colors.ts', 'src/icons/**', 'src/platform/**', 'src/config/remoteDefaults.ts', '**/*.test.*'],
    rules: { 'no-restricted-syntax': ['error', ...namedColours, facesByFamily, hooksWhileRendering, rowsThatDropTaps] },
  },
  {
    files: ['src/**/*.tsx'],
    ignores: ['src/platform/**', 'src/components/spinners/Spinner.tsx', '**/*.test.*'],
    rules: { 'no-restricted-imports': ['error', bareParts] },
  },
];
