// No market lies in this zone, so a rule that mixes up the device's and the store's time fails.
process.env.TZ = 'America/Los_Angeles'

// Screens wait for a real backend in process, through the app's own retries, on a machine that may be busy.
// Someone who is watching would rather hear of a failure soon.
process.env.TEST_WAIT_MS ??= process.argv.includes('--watch') ? '5000' : '30000'

const ES_MODULE_PACKAGES = [
  'react-native',
  '@react-native',
  '@react-navigation',
  'standard-navigation',
  'expo',
  '@expo',
  'immer',
  'react-redux',
  '@reduxjs',
  '@apollo',
  '@shopify',
  '@formatjs',
  '@noble',
  'uuid',
  'marked',
  'github-slugger',
  'react-error-boundary',
]

const project = (system, testMatch) => ({
  preset: `jest-expo/${system}`,
  displayName: system,
  roots: ['<rootDir>/src', '<rootDir>/sandbox', '<rootDir>/test', '<rootDir>/plugins'],
  testMatch,
  setupFiles: ['<rootDir>/test/microtaskUpdates.ts', '<rootDir>/test/nativeModules.ts'],
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
  transformIgnorePatterns: [
    `/node_modules/(?!${ES_MODULE_PACKAGES.join('|')})`,
    '/node_modules/@react-native/babel-preset/',
  ],
  moduleNameMapper: {
    // The real map runs over a double that records the camera's moves.
    '^#/platform/map/sdk$': '<rootDir>/src/platform/map/sdk',
    '^#/platform/([\\w-]+)/sdk$': '<rootDir>/src/platform/$1/stand-in',
    '^#/(.*)$': '<rootDir>/src/$1',
    '^#test/(.*)$': '<rootDir>/test/$1',
    '^#config/(.*)$': '<rootDir>/config/sandbox/$1',
  },
})

module.exports = {
  testTimeout: 90_000,
  reporters: ['<rootDir>/test/reporter.js', 'summary'],
  workerIdleMemoryLimit: '1500MB',
  // Everything runs as Android; tests named *.phones.test run as iOS too.
  projects: [project('android', ['**/*.test.ts?(x)']), project('ios', ['**/*.phones.test.ts?(x)'])],
}
