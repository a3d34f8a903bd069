import type { Page, Request } from '@playwright/test'
import sumBy from 'lodash/sumBy'
import type { Sandbox } from '../../sandbox/createSandbox'
import type { Device } from '../support/Device'
import { look, type Sight } from './look'
import { countOrderStarts, expectOrderKept, expectRulesHold } from './rules'
import { watchForRest } from './watchForRest'

export type Move = {
  name: string
  /** How likely it is beside the others, here and now. At 0 it cannot be made. */
  weight: (sight: Sight, walk: Walk) => number
  make: (walk: Walk, sight: Sight, choice: number) => Promise<unknown> | void
  /** It happens to the customer, and so must leave their order alone. */
  isMishap?: boolean
}

function pickWeighted<Item>(items: Item[], weightOf: (item: Item) => number, choice: number) {
  let rest = choice % sumBy(items, weightOf)
  return items.find((item) => (rest -= weightOf(item)) < 0)
}

/** A customer who makes moves by chance, and the rules that are checked after each. */
export class Walk {
  /** The moves made so far. */
  readonly trail: string[] = []
  readonly untilAtRest: () => Promise<void>
  /** The sandbox's targets that are slow or failing at present, each with the way to end that. */
  private readonly troubles = new Map<string, () => void>()

  constructor(
    readonly page: Page,
    readonly device: Device,
    readonly sandbox: Sandbox,
  ) {
    this.untilAtRest = watchForRest(page, (request) => this.isHeld(request))
  }

  hasTrouble(target: string) {
    return this.troubles.has(target)
  }

  hold(target: string) {
    this.troubles.set(target, this.sandbox.hold(target).release)
  }

  fail(target: string) {
    this.sandbox.fail(target, { error: 'The kitchen is not answering.' })
    this.troubles.set(target, () => this.sandbox.restore(target))
  }

  recover(target: string) {
    this.troubles.get(target)?.()
    this.troubles.delete(target)
  }

  async take(moves: Move[], choices: number[]) {
    await this.untilAtRest()
    let sight = await look(this.page)
    for (const choice of choices) {
      const move = pickWeighted(moves, ({ weight }) => weight(sight, this), choice)
      if (!move) continue
      this.trail.push(move.name)
      sight = await this.step(move, sight, choice)
    }
  }

  private async step(move: Move, before: Sight, choice: number): Promise<Sight> {
    const starts = countOrderStarts(this.sandbox)
    await move.make(this, before, choice)
    await this.untilAtRest()

    const after = await look(this.page)
    if (move.isMishap) expectOrderKept(before, after, countOrderStarts(this.sandbox) - starts, this.sandbox)
    expectRulesHold(after, this.sandbox)
    return after
  }

  private isHeld(request: Request) {
    const text = `${request.url()} ${request.postData()}`
    return [...this.troubles.keys()].some((target) => text.includes(target))
  }
}
