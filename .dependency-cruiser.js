/**
 * Turns the two ordered lists, of layers and of features, into dependency-cruiser rules that
 * forbid imports against their order. Loading the configuration first reads the folders under src
 * and throws if one has no place in the lists, so no check runs with an unranked folder. Fixed
 * rules for cycles, development code and single folders stand beside the generated ones.
 */
const { readdirSync } = require('node:fs')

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

/**
 * `parent` is empty or ends in a slash, so the names come out relative to src in the form that the
 * lists use, such as `packages/ubo-ux`.
 */
const foldersIn = (parent) =>
  readdirSync(`${__dirname}/src/${parent}`, { withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .map(({ name }) => parent + name)

// No rule below would apply to a folder that the lists above leave out.
const listed = [...LAYERS.flat(), 'packages', ...FEATURES.map((feature) => `features/${feature}`)]
const unlisted = ['', 'packages/', 'features/'].flatMap(foldersIn).find((folder) => !listed.includes(folder))
if (unlisted)
  throw new Error(`Give src/${unlisted} its place in LAYERS or FEATURES in .dependency-cruiser.js`)

/**
 * The closing slash keeps `app` from also matching a longer name such as `app-shell`.
 */
const inside = (folders) => `^src/(${folders.join('|')})/`

const forbid = (name, from, to) => ({ name, severity: 'error', from: { path: from }, to: { path: to } })

// Dropping the first row shifts the index by one, so `slice(0, index + 1)` holds the rows above
// the current one: at index 2, `components` and `flows` may not import `app`, `navigation` or
// `features`. Features run the other way, each barred from those after it, so the last needs no
// rule.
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
      name: 'unrouted-stays-unrouted',
      severity: 'error',
      from: { pathNot: '/unrouted/' },
      to: { path: '/unrouted/' },
    },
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
