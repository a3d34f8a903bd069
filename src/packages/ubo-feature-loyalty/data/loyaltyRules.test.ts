/*
 * Checks how backend rules become the app's rule set: order, filtering, shortened identifiers and
 * missing values.
 */
import { mapLoyaltyRules } from './loyaltyRules'

/**
 * The outer identifier decides the order, while the activity's identifier is the one that survives
 * mapping. Giving them different values lets a case tell two "base" rules apart.
 */
const earnRule = (
  identifier: string,
  activity: string | null = identifier,
  canTrigger: boolean | null = true,
) => ({
  identifier,
  canTrigger,
  requirements: { minimumOrderValue: 0, productCodes: null },
  activity: { identifier: activity, points: 0 },
})

test.each([
  ['the base rule goes last', [earnRule('base'), earnRule('a'), earnRule('b')], ['a', 'b', 'base']],
  [
    'only the first base rule moves',
    [earnRule('base', 'x'), earnRule('base', 'y'), earnRule('a')],
    ['y', 'a', 'x'],
  ],
  [
    'rules that cannot trigger go',
    [earnRule('base', 'x', false), earnRule('a', 'y', null), earnRule('b')],
    ['b'],
  ],
  [
    'numbered segments go',
    [earnRule('a', 'bonus.12.order2'), earnRule('b', '12.34'), earnRule('c', null)],
    ['bonus.order2', '', undefined],
  ],
])('%s', (_case, earn, identifiers) => {
  // "bonus.12.order2" keeps "order2", since only segments made entirely of digits are dropped.
  // "12.34" loses both segments and ends up empty.
  expect(mapLoyaltyRules({ earn }).earnRules.map(({ identifier }) => identifier)).toEqual(identifiers)
})

// `toEqual` ignores keys whose value is undefined, so the zeroes in the sample rule must have
// become undefined to pass.
test('zeroes and missing parts give no value', () => {
  expect(mapLoyaltyRules(null)).toEqual({ mainBurnRule: {}, earnRules: [] })
  expect(mapLoyaltyRules({ earn: [earnRule('a')] }).earnRules).toEqual([{ identifier: 'a', available: true }])
})

test('points are redeemed by the rule named "redeem"', () => {
  // "expire" comes first with 0 points and "redeem" second with 60, so picking by position would
  // give both a wrong code and wrong points.
  const burn = ['expire', 'redeem'].map((identifier, index) => ({
    identifier,
    requirements: { coupons: [{ identifier: identifier.toUpperCase() }] },
    activity: { identifier, points: 60 * index },
  }))
  expect(mapLoyaltyRules({ burn }).mainBurnRule).toEqual({ couponCode: 'REDEEM', points: 60 })
})
