/*
 * Lists the sample offers: what each one promotes, where it appears and which stores have it. An
 * offer ties item codes to locations, and each location says for itself whether a banner or a
 * pop-up goes with it. Limits by store and by time are optional fields, so an entry names just the
 * limits that it has.
 */
import type { OffersQuery } from '#/graphql/generated/types'

/**
 * Taken from the generated query type, so a location here has the same fields as one that the
 * query returns.
 */
type Location = OffersQuery['offers'][number]['locations'][number]

/**
 * The two store limits are store numbers: offer 108 is for store 1006 alone, and offer 109 for all
 * but 1002.
 */
export type Offer = {
  offerId: string
  name: string
  description: string
  layout: 'SingleItem' | 'MultiItemGrid' | 'MultiItemGridExclusive' | 'ProductList'
  locations: Location[]
  /** Codes of products, vouchers or ingredients. */
  items: string[]
  /** The one store that has it; otherwise all do. */
  onlyAt?: number
  /** The one store that does not have it. */
  notAt?: number
  /** When a store offer runs, in hours from the present. */
  runs?: { from: number; until: number }
}

/**
 * The three flags start as false, and shown is spread last so that it can turn them on.
 * Menu.Drinks with showBanner set to true gets a banner and no pop-up.
 */
const at = (locationType: string, locationCode: string, shown?: Partial<Location>): Location => ({
  locationType,
  locationCode,
  showBanner: false,
  showPopUp: false,
  autoPopUp: false,
  ...shown,
})

/**
 * With this pair autoPopUp stays false, and offer 103 adds it on top.
 */
const BANNER_WITH_POPUP = { showBanner: true, showPopUp: true }

/**
 * The codes in items have to match entries elsewhere, such as DRINK.COLA in PRODUCTS, STUFFED in
 * CRUSTS or SAVE20 among the saved vouchers, and the compiler does not check them. The hours in
 * runs are relative: -1 to 5 began an hour ago and ends in five, while 1 to 2 has yet to start and
 * lasts one hour.
 */
export const OFFERS: Offer[] = [
  {
    offerId: '101',
    name: 'Two Large Pizzas',
    description: 'Feed the whole couch for one price.',
    layout: 'SingleItem',
    locations: [at('Menu', 'Menu.Pizza', BANNER_WITH_POPUP)],
    items: ['TWOLARGE'],
  },
  {
    offerId: '102',
    name: 'Wing It',
    description: 'Sticky, hot or bite-sized. Pick as many as you like.',
    layout: 'MultiItemGrid',
    locations: [at('MobileMenu', 'Menu.Side', BANNER_WITH_POPUP)],
    items: ['SIDE.WINGS', 'SIDE.HOTWINGS', 'SIDE.BITES'],
  },
  {
    offerId: '103',
    name: 'Something Sweet',
    description: 'Choose one, straight from the oven.',
    layout: 'MultiItemGridExclusive',
    locations: [at('Menu', 'Menu.Dessert', { ...BANNER_WITH_POPUP, autoPopUp: true })],
    items: ['DESSERT.FONDANT', 'DESSERT.CARAMEL', 'DESSERT.COOKIE'],
  },
  {
    offerId: '104',
    name: 'Cloudy Lemonade',
    description: 'One tap and it is in your order.',
    layout: 'SingleItem',
    locations: [at('Menu', 'Menu.Drinks', { showBanner: true })],
    items: ['DRINK.LEMONADE'],
  },
  {
    offerId: '105',
    name: 'Meal for One',
    description: 'A medium pizza, a side and a drink.',
    layout: 'SingleItem',
    locations: [at('Menu', 'SpecialOffers', { showPopUp: true })],
    items: ['MEAL'],
  },
  {
    offerId: '106',
    name: 'Add a Little Extra',
    description: 'Often ordered together.',
    layout: 'SingleItem',
    locations: [at('ProductDetails', 'Menu.Basket')],
    items: ['SIDE.GARLICBREAD', 'DRINK.COLA', 'DESSERT.COOKIE'],
  },
  {
    offerId: '107',
    name: 'Make It a Meal',
    description: 'These go well with pizza.',
    layout: 'MultiItemGrid',
    locations: [at('ProductDetails', 'Menu.Pizza')],
    items: ['SIDE.GARLICBREAD', 'SIDE.CHIPS', 'DRINK.COLA'],
  },
  {
    offerId: '108',
    name: 'Cheese Stuffed Crust',
    description: 'A ring of mozzarella in every slice.',
    layout: 'ProductList',
    locations: [at('ProductDetails', 'Menu.Pizza', BANNER_WITH_POPUP)],
    items: ['STUFFED'],
    onlyAt: 1006,
  },
  {
    offerId: '109',
    name: 'Before You Go',
    description: 'Anything else?',
    layout: 'MultiItemGrid',
    locations: [at('Page', 'Checkout')],
    items: ['SIDE.CHEESYBREAD', 'DESSERT.FONDANT', 'SIDE.CHIPS', 'DRINK.ORANGE'],
    notAt: 1002,
  },
  {
    offerId: '110',
    name: '20% Off Today',
    description: 'A fifth off everything outside a deal.',
    layout: 'SingleItem',
    locations: [at('Menu', 'Offers')],
    items: ['SAVE20'],
    runs: { from: -1, until: 5 },
  },
  {
    offerId: '111',
    name: 'Free Side Hour',
    description: 'A side of your choice, on us.',
    layout: 'SingleItem',
    locations: [at('Menu', 'Offers')],
    items: ['FREESIDE'],
    runs: { from: 1, until: 2 },
  },
]
