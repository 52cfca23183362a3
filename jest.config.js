// With a developer's own keys the tests would use the real services instead of the stand-ins.
for (const name of Object.keys(process.env)) if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name];

const transformed = [
  '(jest-)?react-native',
  '@react-native',
  '@react-navigation',
  'expo',
  '@expo',
  '@shopify',
  'react-redux',
  'lottie',
  'standard-navigation',
];

const moduleNameMapper = { '^@/(.*)$': '<rootDir>/src/$1' };

const transformIgnorePatterns = [`node_modules/(?!(${transformed.join('|')}))`];

/** Runs the tests in `phones` as one platform. They cover the code for phones, which the journeys in a browser never run. */
const phone = (platform) => ({
  displayName: platform,
  preset: `jest-expo/${platform}`,
  testEnvironment: '<rootDir>/phones/environment.js',
  roots: ['<rootDir>/phones'],
  setupFiles: ['<rootDir>/jest.setup.js', '<rootDir>/phones/setup.js'],
  setupFilesAfterEnv: ['<rootDir>/jest.timeouts.js'],
  moduleNameMapper,
  transform: { '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', bundler: 'jest', platform }, plugins: ['./phones/importNow.js'] }] },
  transformIgnorePatterns,
});

/** @type {import('jest').Config} */
module.exports = {
  // The first run compiles everything while other builds are running.
  testTimeout: 120_000,
  testSequencer: './jest.sequencer.js',
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      testEnvironment: '<rootDir>/jest.environment.js',
      roots: ['<rootDir>/src'],
      setupFiles: ['<rootDir>/jest.setup.js'],
      setupFilesAfterEnv: ['<rootDir>/jest.timeouts.js'],
      moduleNameMapper,
      transformIgnorePatterns,
    },
    phone('ios'),
    phone('android'),
    {
      displayName: 'demo',
      testEnvironment: 'node',
      roots: ['<rootDir>/demo', '<rootDir>/scripts'],
      moduleNameMapper,
      transform: { '\\.[jt]sx?$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
    },
  ],
};
