/*
 * Checks which products the filter lets through for the checkout list. `anOffer` builds an offer
 * whose layout and location pass by default, so that a case names only what it changes.
 */
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { CheckoutUpsellZoneId, upsellOfferFilter } from './upsellOfferFilter'

/** Codes that begin with "V" link to vouchers. */
function anOffer(codes: string[], { layout = 'MultiItemGrid', locationType = 'Page' } = {}): OfferRecord {
  // The linked items have a null component type, which is what the zone's filter asks for.
  return {
    offerId: '1',
    name: 'Offer',
    isPretotypeOffer: false,
    layout,
    disclaimers: [],
    additionalData: [],
    media: { name: 'Offer', description: null, banner: null, popUp: null },
    locations: [
      { locationType, locationCode: 'Checkout', showBanner: false, showPopUp: false, autoPopUp: false },
    ],
    items: codes.map((itemCode) => ({
      ...{ id: itemCode, name: itemCode, price: null, energy: null, placementCode: null, image: null },
      linkedItem: {
        itemCode,
        subItemCode: null,
        componentType: null,
        itemType: itemCode.startsWith('V') ? 'Voucher' : 'Product',
      },
    })),
  }
}

test.each([
  ['whatever the case of the location', [anOffer(['A', 'B'], { locationType: 'page' })], ['A', 'B']],
  ['without what is chosen, unavailable or a voucher', [anOffer(['CHOSEN', 'GONE', 'V1', 'B'])], ['B']],
  ['once for each offer', [anOffer(['A']), anOffer(['A'])], ['A', 'A']],
  ['not from an offer that opens with a voucher', [anOffer(['V1', 'A'])], []],
  [
    'not from other layouts or places',
    [anOffer(['A'], { layout: 'SingleItem' }), anOffer(['B'], { locationType: 'Menu' })],
    [],
  ],
])('products are offered %s', (_case, offers, expected) => {
  // One context serves all the cases. "GONE" is missing from the available codes and "CHOSEN" is
  // available but selected, while "V1" is available, so only its item type can keep it out.
  const triggerContext = { offers, selectedCodes: ['CHOSEN'], availableCodes: ['A', 'B', 'CHOSEN', 'V1'] }
  const offered = upsellOfferFilter({ zoneId: CheckoutUpsellZoneId.ProductUpsellList, triggerContext })
  // Order and repeats count: a product found in two offers is expected twice.
  expect(offered.map(({ itemCode }) => itemCode)).toEqual(expected)
})
