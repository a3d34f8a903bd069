import type { Page, Request } from '@playwright/test'
import sumBy from 'lodash/sumBy'
import type { Sandbox } from '../../sandbox/createSandbox'
import type { ReceivedRequest } from '../../sandbox/state'
import type { Device } from '../support/Device'
import { expect } from '../support/fixture'
import { look, type Sight } from './look'
import type { Control } from './reachableControls'
import { countOrderStarts, expectOrderKept, expectRulesHold } from './rules'
import { watchForRest } from './watchForRest'
import { Wishes } from './Wishes'

export type Move = {
  name: string
  /** How likely it is beside the others, here and now. At 0 it cannot be made. */
  weight: (sight: Sight, walk: Walk) => number
  make: (walk: Walk, sight: Sight, choice: number) => Promise<unknown> | void
  /** It happens to the customer, and so must leave their order alone. */
  isMishap?: (sight: Sight, walk: Walk) => boolean
  /** A control that is in reach afterwards, if the backend does its part. */
  leadsTo?: RegExp
}

function pickWeighted<Item>(items: Item[], weightOf: (item: Item) => number, choice: number) {
  let rest = choice % sumBy(items, weightOf)
  return items.find((item) => (rest -= weightOf(item)) < 0)
}

const MESSAGE = 'The kitchen is not answering.'

/** How a backend in trouble answers. */
const FAILURES: Record<string, (sandbox: Sandbox, target: string) => void> = {
  'with nothing': (sandbox, target) => sandbox.drop(target),
  'with a 503': (sandbox, target) => sandbox.fail(target, { status: 503 }),
  'with a 429': (sandbox, target) => sandbox.fail(target, { status: 429 }),
  'with a web page': (sandbox, target) =>
    sandbox.fail(target, { body: `<h1>${MESSAGE}</h1>`, contentType: 'text/html' }),
  'with an error': (sandbox, target) => sandbox.fail(target, { error: MESSAGE }),
  'with the whole data beside an error': (sandbox, target) =>
    sandbox.edit(target, (_, errors) => errors.push({ message: MESSAGE })),
}

type Trouble = { isSlow: boolean; end: () => void }

/** A customer who makes moves by chance, and the rules that are checked after each. */
export class Walk {
  /** The moves made so far. */
  readonly trail: string[] = []
  readonly wishes: Wishes
  readonly untilAtRest: () => Promise<void>
  /** The sandbox's targets that are slow or failing at present. */
  private readonly troubles = new Map<string, Trouble>()
  private requestsSeen = 0
  /** A link to a store was opened, and no order has been started since. */
  awaitsLinkedStore = false
  /** What the payment page last asked for each basket. */
  readonly totalsShown = new Map<string, string>()

  constructor(
    readonly page: Page,
    readonly device: Device,
    readonly sandbox: Sandbox,
  ) {
    this.wishes = new Wishes(sandbox)
    this.untilAtRest = watchForRest(page, (request) => this.isHeld(request))
  }

  hasTrouble(target?: string) {
    return target ? this.troubles.has(target) : this.troubles.size > 0
  }

  /** Whether the app may still be owed an answer. */
  isWaiting() {
    return [...this.troubles.values()].some(({ isSlow }) => isSlow)
  }

  hold(target: string) {
    this.troubles.set(target, { isSlow: true, end: this.sandbox.hold(target).release })
  }

  fail(target: string, choice: number) {
    const ways = Object.keys(FAILURES)
    const way = ways[choice % ways.length] ?? ''
    this.trail.push(way)
    FAILURES[way]?.(this.sandbox, target)
    this.troubles.set(target, { isSlow: false, end: () => this.sandbox.restore(target) })
  }

  recover(target: string) {
    this.troubles.get(target)?.end()
    this.troubles.delete(target)
  }

  async press({ x, y, name }: Control, { customerId }: Sight) {
    this.wishes.note(name, customerId)
    await this.page.mouse.click(x, y)
  }

  openLink(link: string, { checkout, customerId }: Sight) {
    // One that comes while the bank or the site has the payment is dropped.
    if (checkout?.step !== 'loading' && checkout?.step !== 'bank') this.wishes.note(link, customerId)
    if (link.includes('storeNo')) this.awaitsLinkedStore = true
    return this.device.openLink(link)
  }

  async take(moves: Move[], choices: number[]) {
    await this.untilAtRest()
    let sight = await this.look()
    for (const choice of choices) {
      const move = pickWeighted(moves, ({ weight }) => weight(sight, this), choice)
      if (!move) continue
      this.trail.push(move.name)
      sight = await this.step(move, sight, choice)
    }
    // The last screen must come to something, too.
    for (const target of this.troubles.keys()) this.recover(target)
  }

  private async look() {
    const sight = await look(this.page, this.sandbox, this.requestsSeen)
    this.requestsSeen += sight.requests.length
    if (sight.checkout?.total) this.totalsShown.set(sight.checkout.basketId, sight.checkout.total)
    return sight
  }

  private async step(move: Move, before: Sight, choice: number): Promise<Sight> {
    const starts = countOrderStarts(this.sandbox)
    await move.make(this, before, choice)
    await this.untilAtRest()

    const after = await this.look()
    this.wishes.follow(after)
    const newStarts = countOrderStarts(this.sandbox) - starts
    if (move.isMishap?.(before, this)) expectOrderKept(before, after, newStarts, this.sandbox)
    if (newStarts > 0) this.awaitsLinkedStore = false
    expectRulesHold(after, this)
    if (move.leadsTo && !this.hasTrouble()) {
      expect(
        after.controls.map(({ name }) => name),
        `"${move.name}" leads there`,
      ).toContainEqual(expect.stringMatching(move.leadsTo))
    }
    this.wishes.settle(after)
    return after
  }

  /** The proxy hands a request on as it came. */
  private isHeld(request: Request) {
    const isThis = ({ url, body }: ReceivedRequest) =>
      url === request.url() && body === (request.postData() ?? '')
    return [...this.troubles].some(
      ([target, { isSlow }]) => isSlow && this.sandbox.requests(target).some(isThis),
    )
  }
}
