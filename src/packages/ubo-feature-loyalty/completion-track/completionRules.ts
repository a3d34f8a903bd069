import type { EarnRule } from '../data/loyaltyRules'

export type TrackedBasket = {
  /** Missing until the basket is priced. */
  total?: number | null
  lines?: readonly { type?: string; productCode?: string }[]
  /** ISO 8601; missing for an order as soon as possible. */
  time?: string | null
}

/** An earn rule held against a basket. */
abstract class CompletionRule {
  readonly rule: EarnRule
  readonly basket: TrackedBasket

  constructor(rule: EarnRule, basket: TrackedBasket) {
    this.rule = rule
    this.basket = basket
  }

  abstract requirementsMet(): boolean

  hasMinimum(): boolean {
    return (this.rule.minimumOrderValue ?? 0) <= (this.basket.total ?? 0)
  }

  /** The key of the text that says what the basket still lacks. */
  get locizeDescription(): string {
    const prefix = `${this.rule.identifier ?? ''}.CompletionTrack`
    const minimum = this.hasMinimum() ? 'Complete' : 'NotComplete'
    const requirement = this.requirementsMet() ? 'MetRequired' : 'StillRequired'
    return `${prefix}${minimum}${requirement}`
  }
}

class PlainCompletionRule extends CompletionRule {
  requirementsMet(): boolean {
    return true
  }
}

class ProductCompletionRule extends CompletionRule {
  requirementsMet(): boolean {
    const { productCodes = [] } = this.rule
    const { lines = [] } = this.basket
    return lines.some(({ productCode = '' }) => productCodes.includes(productCode))
  }
}

export function completionRuleFor(rule: EarnRule, basket: TrackedBasket): CompletionRule {
  return rule.identifier === 'bonus.orderbbq'
    ? new ProductCompletionRule(rule, basket)
    : new PlainCompletionRule(rule, basket)
}
