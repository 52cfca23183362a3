const expo = require('eslint-config-expo/flat');

// A room may use the rooms below it, never one above.
const rooms = [
  './src/screens',
  './src/components',
  './src/icons',
  './src/storage',
  './src/analytics',
  './src/api',
  './src/store',
  './src/shell/config',
  './src/shell/navigation',
  './src/utils',
  './src/platform',
];
const zones = rooms
  .map((target, index) => ({ target, from: rooms.slice(0, index), message: 'This room lies above; pass a callback instead.' }))
  .slice(1);
const below = rooms.filter((room) => !room.startsWith('./src/shell'));
const shellAbove = [{ target: below, from: './src/shell', except: ['./config', './navigation'], message: 'Only shell/config and shell/navigation serve the rooms below the shell.' }];

module.exports = [
  ...expo,
  { ignores: ['dist/*', '.expo/*', '.cache/*', 'node_modules/*', 'test-results/*'] },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      'import/no-restricted-paths': ['error', { zones: [...zones, ...shellAbove] }],
      'import/no-cycle': ['error', { ignoreExternal: true }],
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-redeclare': 'off',
    },
  },
];
