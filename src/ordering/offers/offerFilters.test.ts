/*
 * Runs the banner filter and the automatic popup on an offer that passes both, changed in one
 * respect for each row. The two booleans are the expected results, banner first, so rows where
 * they differ show a condition that only one of them applies.
 */
import { settings } from '#/platform/settings'
import { filterBannerOffers, getFirstPopupOffer } from './offerFilters'
import type { OfferItem, OfferLocation, OfferRecord } from './offerRecord'

const item = (itemType: string): OfferItem => ({
  id: '1',
  name: '',
  price: null,
  energy: null,
  image: null,
  placementCode: null,
  linkedItem: { itemType, itemCode: 'P', componentType: null, subItemCode: null },
})
/**
 * Wrapped in a `locations` key so that it can be spread straight into an offer's fields.
 */
const at = (location: Partial<OfferLocation>) => ({
  locations: [
    {
      locationType: 'Menu',
      locationCode: 'Menu.Pizza',
      showBanner: true,
      showPopUp: true,
      autoPopUp: true,
      ...location,
    },
  ],
})
const media = { name: '', description: null, banner: { url: '/banner.png', altText: null }, popUp: null }
/**
 * The given fields replace whole top-level values, so a change inside `media` has to spread the
 * rest of it.
 */
const offer = (fields: Partial<OfferRecord> = {}): OfferRecord => ({
  offerId: '1',
  name: '',
  isPretotypeOffer: false,
  layout: 'SingleItem',
  disclaimers: [],
  additionalData: [],
  items: [item('Product'), item('Voucher')],
  media,
  ...at({}),
  ...fields,
})

// The last test switches this flag on halfway, so each test starts by switching it off.
beforeEach(() => jest.replaceProperty(settings, 'IS_E2E', false))

// `ProductList` is no popup layout: the offer is a banner only where `showPopUp` is off, and never
// opens by itself.
test.each<[string, Partial<OfferRecord>, boolean, boolean]>([
  ['a lower-case location', at({ locationCode: 'menu.pizza', locationType: 'MobileMenu' }), true, true],
  ['another category', at({ locationCode: 'Menu.Side' }), false, false],
  ['a place on the product screen', at({ locationType: 'ProductDetails' }), false, false],
  ['no banner there', at({ showBanner: false }), false, true],
  ['no automatic popup there', at({ autoPopUp: false }), true, false],
  ['a popup that cannot be drawn', { layout: 'ProductList' }, false, false],
  ['any layout and no popup', { layout: 'ProductList', ...at({ showPopUp: false }) }, true, false],
  ['no items', { items: [] }, false, true],
  ['an ingredient among its items', { items: [item('Product'), item('Ingredient')] }, false, true],
  ['a trial mark', { isPretotypeOffer: true }, false, true],
  ['no banner image', { media: { ...media, banner: null } }, false, true],
])('an offer with %s', (_name, fields, isBanner, opens) => {
  expect(filterBannerOffers([offer(fields)], 'Menu.Pizza')).toHaveLength(isBanner ? 1 : 0)
  expect(getFirstPopupOffer([offer(fields)], 'Menu.Pizza', []) !== undefined).toBe(opens)
})

test('an offer opens by itself once, and never in an end-to-end build', () => {
  const offers = [offer(), offer({ offerId: '2' })]
  // Offer 1 counts as shown already, so the search moves on to the next one that fits.
  expect(getFirstPopupOffer(offers, 'Menu.Pizza', ['1'])?.offerId).toBe('2')
  jest.replaceProperty(settings, 'IS_E2E', true)
  expect(getFirstPopupOffer(offers, 'Menu.Pizza', [])).toBeUndefined()
})
