/*
 * Checks which offer is chosen for a pizza size and which kind of ingredient it is given. Each
 * case builds small offer records against one shared size and compares only the resulting kind, so
 * undefined means that no upsell was produced.
 */
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { aSize } from '#test/orderingRecords'
import { getCrustUpSellData, IngredientType } from './upsellRules'

/**
 * Each swap group holds a code of its own, so a code identifies its group. EGG is deliberately in
 * none of them.
 */
const SIZE = aSize('M', { crusts: ['THIN', 'STUFFED'], sauces: ['BBQ'], toppings: ['HAM'], options: ['DIP'] })

function anOffer(offerId: string, codes: string[], layout = 'ProductList'): OfferRecord {
  return {
    offerId,
    layout,
    name: offerId,
    isPretotypeOffer: false,
    disclaimers: [],
    additionalData: [],
    media: { name: offerId, description: null, banner: null, popUp: null },
    locations: [
      {
        locationType: 'ProductDetails',
        locationCode: '',
        showBanner: true,
        showPopUp: true,
        autoPopUp: false,
      },
    ],
    items: codes.map((itemCode) => ({
      id: itemCode,
      name: itemCode,
      price: null,
      energy: null,
      placementCode: null,
      image: null,
      linkedItem: { componentType: null, itemType: 'Ingredient', itemCode, subItemCode: null },
    })),
  }
}

// Offers 9 and 10 show that ids compare as numbers, since as text '9' would come first. In the
// second case 4, 3 and 2 fail on layout, unknown code and lack of items, which leaves 1 with HAM.
test.each([
  ['the highest number wins', [anOffer('9', ['STUFFED']), anOffer('10', ['BBQ'])], IngredientType.sauces],
  [
    'offers that do not fit are passed over',
    [anOffer('1', ['HAM']), anOffer('2', []), anOffer('3', ['EGG']), anOffer('4', ['BBQ'], 'SingleItem')],
    IngredientType.toppings,
  ],
  ['an option has no kind', [anOffer('1', ['DIP'])], IngredientType.none],
  [
    'a winner with two items ends the search',
    [anOffer('1', ['STUFFED']), anOffer('2', ['BBQ', 'HAM'])],
    undefined,
  ],
])('%s', (_title, offers, offerType) => expect(getCrustUpSellData(offers, SIZE)?.offerType).toBe(offerType))
