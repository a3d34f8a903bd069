/*
 * Checks when store offers show, by giving all offers of the sandbox the same start and end and
 * then asking for the visible ids at a chosen moment.
 */
import type { OffersQuery } from '#/graphql/generated/types'
import { startFlows } from '#test/startFlows'
import { rootActions } from '../rootActions'
import { selectLocalOffers } from './offerSelectors'

// The device is in Los Angeles (-07:00) and the store in Sydney.
const START = '2026-03-12T18:00:00-07:00'
/**
 * The end is exact to the second, unlike the start, which is moved back to midnight.
 */
const END = '2026-03-13T20:00:00-07:00'

async function loadOffers(startDate: string) {
  const app = await startFlows()
  app.sandbox.edit<OffersQuery>('offers', ({ offers }) => {
    for (const offer of offers) {
      offer.additionalData = [
        { key: 'startDate', value: startDate },
        { key: 'endDate', value: END },
      ]
    }
  })
  await app.startPickup()
  await app.run(rootActions.fetchMenu.request())
  return {
    ...app,
    // Passes now by hand, so the real clock plays no part.
    shownAt: (now: string) => selectLocalOffers(app.state(), now).map(({ offerId }) => offerId),
  }
}

// With a start at 18:00, offers show from 00:00 that day. They still show at the very end,
// 20:00:00, but not at 20:00:01. An unreadable start compares as false, so nothing shows.
test.each([
  [START, '2026-03-11T23:59:59-07:00', []],
  [START, '2026-03-12T00:00:00-07:00', ['110', '111']],
  [START, END, ['110', '111']],
  [START, '2026-03-13T20:00:01-07:00', []],
  ['soon', END, []],
])('store offers that start %s, seen at %s', async (startDate, now, shown) => {
  expect((await loadOffers(startDate)).shownAt(now)).toEqual(shown)
})

test('a chosen order time decides what shows, but the stamp of an order for now does not', async () => {
  const { run, shownAt } = await loadOffers(START)
  const afterTheEnd = '2026-03-14T00:00:00-07:00'

  await run(rootActions.selectOrderTime({ orderTime: START, surchargeNotes: [] }))
  expect(shownAt(afterTheEnd)).toHaveLength(2)

  await run(
    rootActions.selectOrderTime({ orderTime: null, surchargeNotes: [] }),
    rootActions.setOrderTime({ orderTime: START }),
  )
  expect(shownAt(afterTheEnd)).toEqual([])
})
