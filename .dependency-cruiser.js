/** Top to bottom. A folder imports only from the rows below its own, or from its own row without a cycle. */
const LAYERS = [
  ['app'],
  ['navigation'],
  ['features'],
  ['components', 'flows'],
  ['reporting'],
  ['state'],
  ['ordering'],
  ['services', 'theme'],
  ['packages/address-feature', 'packages/ubo-feature-loyalty'],
  ['packages/ubo-ux'],
  ['graphql', 'platform'],
]

/** A feature imports only the features before it. */
const FEATURES = [
  'web-pages',
  'auth',
  'tracker',
  'order-start',
  'delivery-address',
  'address-host',
  'address-search',
  'prompts',
  'product',
  'loyalty',
  'basket',
  'offers',
  'menu',
  'checkout',
  'home',
  'account',
  'debug',
  'outage',
]

const inside = (folders) => `^src/(${folders.join('|')})/`

const forbid = (name, from, to) => ({ name, severity: 'error', from: { path: from }, to: { path: to } })

module.exports = {
  forbidden: [
    { name: 'no-cycle', severity: 'error', from: {}, to: { circular: true } },
    {
      name: 'no-cycle-between-folders',
      severity: 'error',
      scope: 'folder',
      from: { path: '^src/((services|platform|packages)/)?[^/]+$' },
      to: { circular: true },
    },
    ...LAYERS.slice(1).map((row, index) =>
      forbid('no-upward-import', inside(row), inside(LAYERS.slice(0, index + 1).flat())),
    ),
    ...FEATURES.slice(0, -1).map((feature, index) =>
      forbid(
        'feature-order',
        `^src/features/${feature}/`,
        `^src/features/(${FEATURES.slice(index + 1).join('|')})/`,
      ),
    ),
    forbid('no-development-code', '^src/', '^(sandbox|test|e2e|catalogue|bench|scripts)/'),
    forbid('ordering-without-react', '^src/ordering/', '^node_modules/react(-native)?/'),
    {
      name: 'kit-through-its-entry',
      severity: 'error',
      from: { pathNot: '^src/packages/ubo-ux/' },
      to: { path: '^src/packages/ubo-ux/', pathNot: '^src/packages/ubo-ux/index\\.ts$' },
    },
  ],
  options: {
    exclude: '\\.test\\.tsx?$',
    doNotFollow: { path: 'node_modules' },
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
  },
}
