const expo = require('eslint-config-expo/flat')
const { defineConfig, globalIgnores } = require('eslint/config')
const typescript = require('typescript-eslint')

const THROUGH_PLATFORM = 'Only src/platform talks to the device or to a vendor.'

const DEVICE_AND_VENDOR_MODULES = [
  'expo',
  'expo-*',
  '!expo-image',
  '!expo-blur',
  '!expo-linear-gradient',
  '@adyen/*',
  '@invertase/*',
  '@launchdarkly/*',
  '@microsoft/*',
  '@react-native-*/*',
  'newrelic-*',
  'react-native-fbsdk-next',
  'react-native-maps',
  'react-native-onetrust-cmp',
  'react-native-safe-area-context',
  'react-native-swrve-plugin',
  'react-native-webview',
]

const DEVICE_APIS = [
  'Alert',
  'AppState',
  'BackHandler',
  'Linking',
  'NativeModules',
  'PermissionsAndroid',
  'Platform',
]

const HAND_MEMOISATION = {
  name: 'react',
  importNames: ['memo', 'useCallback', 'useMemo'],
  message: 'The React Compiler memoises.',
}

module.exports = defineConfig(
  globalIgnores(['dist', 'android', 'ios', '.expo', 'test-results', 'src/graphql/generated']),
  expo,
  {
    // The compiler and dependency-cruiser already check imports, many times faster.
    rules: Object.fromEntries(
      [
        'named',
        'namespace',
        'default',
        'export',
        'no-unresolved',
        'no-named-as-default',
        'no-named-as-default-member',
      ].map((rule) => [`import/${rule}`, 'off']),
    ),
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    extends: [typescript.configs.recommendedTypeChecked],
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: __dirname } },
    rules: {
      '@typescript-eslint/consistent-type-definitions': ['error', 'type'],
      '@typescript-eslint/consistent-type-imports': [
        'error',
        { fixStyle: 'inline-type-imports', disallowTypeAnnotations: false },
      ],
      '@typescript-eslint/no-import-type-side-effects': 'error',
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: { attributes: false } }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      // Stand-ins and resolvers are async because their contracts are.
      '@typescript-eslint/require-await': 'off',
      '@typescript-eslint/unbound-method': 'off',
      'import/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', 'parent', ['sibling', 'index']],
          alphabetize: { order: 'asc', caseInsensitive: true },
          'newlines-between': 'never',
        },
      ],
    },
    settings: { 'import/internal-regex': '^#' },
  },
  {
    files: ['src/**'],
    ignores: ['**/*.test.*'],
    rules: {
      '@typescript-eslint/no-non-null-assertion': 'error',
      'no-console': ['error', { allow: ['warn', 'error'] }],
      'no-restricted-imports': ['error', { paths: [HAND_MEMOISATION] }],
      'no-restricted-properties': ['error', { property: 'toSorted', message: 'Hermes lacks it.' }],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'CallExpression[callee.name=/^(use|get)FeatureBool$/][arguments.1.value=false]',
          message: 'A switch is off by default.',
        },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/platform/**', '**/*.test.*'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            HAND_MEMOISATION,
            { name: 'react-native', importNames: DEVICE_APIS, message: THROUGH_PLATFORM },
          ],
          patterns: [{ group: DEVICE_AND_VENDOR_MODULES, message: THROUGH_PLATFORM }],
        },
      ],
    },
  },
  {
    files: ['*.js', 'scripts/*.mjs'],
    languageOptions: { globals: { __dirname: 'readonly' } },
  },
)
