import type { LoyaltyBasketInfoQuery, LoyaltyInfoQuery } from '#/graphql/generated/types'

type BackendRules = Partial<
  NonNullable<LoyaltyBasketInfoQuery['loyaltyRules']> & NonNullable<LoyaltyInfoQuery['loyaltyRules']>
>
type BackendEarnRule = NonNullable<BackendRules['earn']>[number]

export type EarnRule = {
  /** Names the kind of activity, and with it the rule's texts. */
  identifier?: string
  minimumOrderValue?: number
  points?: number
  available: boolean
  productCodes?: string[]
}

type MainBurnRule = { couponCode?: string; points?: number }

export type LoyaltyRuleSet = { mainBurnRule: MainBurnRule; earnRules: EarnRule[] }

/** The backend numbers each run of a campaign ("bonus.2.orderbbq"); all runs share their texts. */
const withoutNumbers = (identifier: string) =>
  identifier
    .split('.')
    .filter((segment) => !/^\d+$/.test(segment))
    .join('.')

function toEarnRule({ activity, canTrigger, requirements }: BackendEarnRule): EarnRule {
  return {
    identifier: activity?.identifier ? withoutNumbers(activity.identifier) : undefined,
    minimumOrderValue: requirements?.minimumOrderValue || undefined,
    points: activity?.points || undefined,
    available: canTrigger ?? false,
    productCodes: requirements?.productCodes?.map(String),
  }
}

/** The rules that can trigger, with the everyday "base" rule behind every bonus. */
function mapEarnRules(rules?: BackendRules | null): EarnRule[] {
  const earn = rules?.earn ?? []
  const base = earn.find(({ identifier }) => identifier === 'base')
  const ordered = base ? [...earn.filter((rule) => rule !== base), base] : earn
  return ordered.map(toEarnRule).filter(({ available }) => available)
}

export function mapLoyaltyRules(rules?: BackendRules | null): LoyaltyRuleSet {
  const redeem = rules?.burn?.find(({ identifier }) => identifier === 'redeem')

  return {
    mainBurnRule: {
      couponCode: redeem?.requirements?.coupons?.[0]?.identifier || undefined,
      points: redeem?.activity?.points || undefined,
    },
    earnRules: mapEarnRules(rules),
  }
}
