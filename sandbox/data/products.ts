/*
 * Holds the sample menu as plain data, built by two helpers: pizza for whatever has a recipe and
 * item for the rest. The pizza helper takes its prices from the range and counts its topping list,
 * so that CHEESE, PEPPERONI, PEPPERONI becomes CHEESE 1 and PEPPERONI 2. The item helper takes a
 * single price, which its details can replace. Sauces, toppings, dips and sections are linked to
 * other lists by code, and productsOf tells pizzas from other products by the recipe.
 */
import countBy from 'lodash/countBy'

/**
 * One way to buy a product, with a price of its own. A size that follows the recipe in full leaves
 * out lacks and toppings. In UNEVEN_SIZES the large one sets CHEESE to 2, and its other toppings
 * keep the quantities of the recipe.
 */
export type Size = {
  /**
   * Unique within one product and not across the menu: REGULAR occurs in every product that item
   * makes here.
   */
  code: string
  name: string
  /** In cents. */
  price: number
  promoPrice?: number
  /** Ingredients that it cannot be had with. */
  lacks?: string[]
  /** Topping quantities that differ from the product's recipe. */
  toppings?: Record<string, number>
}

/** How a product that is not a pizza is drawn. */
export type Look = {
  form: 'bread' | 'chips' | 'bites' | 'wings' | 'bowl' | 'cake' | 'cookie' | 'bottle' | 'can'
  colour: string
}

export type Product = {
  /**
   * Offers, pages and a store's lacks point to a product by this code, so a rename has to reach
   * them too.
   */
  code: string
  name: string
  description: string
  /** The code of its menu section. */
  section: string
  /**
   * The tuple type rules out a product without sizes.
   */
  sizes: [Size, ...Size[]]
  /**
   * Must be the code of one of the sizes. It is MEDIUM for the pizzas and REGULAR for the rest, so
   * sizes that replace the usual ones have to keep that code.
   */
  defaultSize: string
  /** Only pizzas have one. Toppings are quantities by code. */
  recipe?: { crust: string; sauce: string; toppings: Record<string, number> }
  /**
   * The included dips are codes from DIPS, and their number has to fit between min and max. The
   * wings need at least one dip and come with DIP.AIOLI, so they meet the minimum without a choice
   * by the customer.
   */
  dips?: { min: number; max: number; included: string[] }
  /**
   * Set by item and left out by pizza, so in this list a product has either a look or a recipe.
   */
  look?: Look
  /**
   * Each value is a key of LEGENDS, which gives its colour and letter.
   */
  legends?: ('Vegetarian' | 'Spicy' | 'New')[]
  isAlcohol?: boolean
  /** The name of the group that the menu shows it in. */
  variety?: string
}

/**
 * Not an entry of PRODUCTS, so code that walks that list does not meet it there.
 */
export const HALF_AND_HALF = { code: 'PIZZA.HALFNHALF', name: 'Half & Half', surcharge: 200 }

/**
 * The price of a medium pizza in cents. The keys double as the last part of the section code, so
 * Value gives Menu.Pizza.Value, and a new key needs a section name in PAGES.
 */
const RANGE_PRICES = { Value: 1000, Classic: 1400, Premium: 1800 }

/**
 * Exceptions for the outer sizes. The medium one takes none, and its price is the base for the
 * other two.
 */
type SizeDetails = { small?: Partial<Size>; large?: Partial<Size> }

/**
 * From a medium price of 1400, the small one costs 1100 and the large one 1800. The exceptions are
 * spread last, so a lacks given for the small size replaces the usual list instead of adding to
 * it, and has to repeat STUFFED if that crust is still to be ruled out.
 */
export const pizzaSizes = (medium: number, { small, large }: SizeDetails = {}): Product['sizes'] => [
  { code: 'SMALL', name: 'Small', price: medium - 300, lacks: ['STUFFED'], ...small },
  { code: 'MEDIUM', name: 'Medium', price: medium },
  { code: 'LARGE', name: 'Large', price: medium + 400, ...large },
]

/** A topping that is named twice is on the pizza twice. */
const pizza = (
  range: keyof typeof RANGE_PRICES,
  code: string,
  name: string,
  description: string,
  [sauce = 'TOMATO', ...toppings]: string[],
  legends?: Product['legends'],
): Product => ({
  code: `PIZZA.${code}`,
  name,
  description,
  section: `Menu.Pizza.${range}`,
  sizes: pizzaSizes(RANGE_PRICES[range]),
  defaultSize: 'MEDIUM',
  recipe: { crust: 'CLASSIC', sauce, toppings: countBy(toppings) },
  legends,
})

/**
 * The details are spread last and replace whole fields. A drink with TWO_BOTTLES therefore gets
 * its prices from there and the price argument is dropped: both are 400 for the cola, but changing
 * the argument alone would have no effect. The code is passed complete with its prefix, unlike in
 * pizza, while the section is passed without Menu.
 */
const item = (
  section: string,
  code: string,
  name: string,
  description: string,
  price: number,
  [form, colour]: [Look['form'], string],
  details?: Partial<Product>,
): Product => ({
  code,
  name,
  description,
  section: `Menu.${section}`,
  sizes: [{ code: 'REGULAR', name: 'Regular', price }],
  defaultSize: 'REGULAR',
  look: { form, colour },
  ...details,
})

/** A small one has fewer choices, and a large one comes with more cheese. */
const UNEVEN_SIZES = pizzaSizes(RANGE_PRICES.Classic, {
  small: { lacks: ['STUFFED', 'PRAWN', 'PESTO'] },
  large: { toppings: { CHEESE: 2 } },
})

/**
 * Spreading this copies a reference, so the products that use it share one legends array, and a
 * change made through one of them would show in the others.
 */
const VEGETARIAN: Partial<Product> = { legends: ['Vegetarian'] }
/**
 * REGULAR has to stay among these sizes, because item makes it the default. The three drinks that
 * use this share one sizes array.
 */
const TWO_BOTTLES: Partial<Product> = {
  sizes: [
    { code: 'REGULAR', name: '600 ml', price: 400 },
    { code: 'SHARE', name: '1.25 l', price: 600 },
  ],
}

// prettier-ignore
export const PRODUCTS: Product[] = [
  pizza('Classic', 'MARGHERITA', 'Margherita', 'Cherry tomatoes, mozzarella and torn basil on our slow-cooked tomato sauce.', ['TOMATO', 'CHEESE', 'CHERRYTOMATO', 'BASIL'], ['Vegetarian']),
  pizza('Classic', 'PEPPERONI', 'Double Pepperoni', 'Two layers of pepperoni, crisp at the edges, over mozzarella.', ['TOMATO', 'CHEESE', 'PEPPERONI', 'PEPPERONI']),
  pizza('Classic', 'TROPICAL', 'Tropical', 'Smoked ham and sweet pineapple. We take no sides.', ['TOMATO', 'CHEESE', 'HAM', 'PINEAPPLE']),
  pizza('Classic', 'GARDEN', 'Garden Party', 'Mushrooms, capsicum, red onion, olives and cherry tomatoes.', ['TOMATO', 'CHEESE', 'MUSHROOM', 'CAPSICUM', 'ONION', 'OLIVE', 'CHERRYTOMATO'], ['Vegetarian']),
  pizza('Classic', 'BBQCHICKEN', 'Smokehouse Chicken', 'Roast chicken, bacon and red onion on smoky BBQ sauce.', ['BBQ', 'CHEESE', 'CHICKEN', 'BACON', 'ONION']),
  pizza('Classic', 'FIRECRACKER', 'Firecracker', 'Pepperoni, ground beef and a fistful of jalapeños.', ['TOMATO', 'CHEESE', 'PEPPERONI', 'BEEF', 'JALAPENO'], ['Spicy']),
  { ...pizza('Classic', 'CAPRICCIOSA', 'Capricciosa', 'Smoked ham, mushrooms and olives.', ['TOMATO', 'CHEESE', 'HAM', 'MUSHROOM', 'OLIVE']), sizes: UNEVEN_SIZES },
  pizza('Premium', 'WORKS', 'The Whole Shop', 'Pepperoni, sausage, ham, mushrooms, capsicum and olives.', ['TOMATO', 'CHEESE', 'PEPPERONI', 'SAUSAGE', 'HAM', 'MUSHROOM', 'CAPSICUM', 'OLIVE']),
  pizza('Premium', 'BUTCHER', "Butcher's Block", 'Fennel sausage, bacon, ground beef and pepperoni on BBQ sauce.', ['BBQ', 'CHEESE', 'SAUSAGE', 'BACON', 'BEEF', 'PEPPERONI']),
  pizza('Premium', 'PRAWN', 'Garlic Prawn', 'Prawns, baby spinach and cherry tomatoes on garlic cream.', ['GARLIC', 'CHEESE', 'PRAWN', 'SPINACH', 'CHERRYTOMATO']),
  pizza('Premium', 'PESTO', 'Pesto Chicken', 'Roast chicken, feta and cherry tomatoes on basil pesto.', ['PESTO', 'CHEESE', 'CHICKEN', 'FETA', 'CHERRYTOMATO'], ['New']),
  pizza('Premium', 'FOREST', 'Forest Floor', 'Double mushrooms, spinach and feta on garlic cream.', ['GARLIC', 'CHEESE', 'MUSHROOM', 'MUSHROOM', 'SPINACH', 'FETA'], ['Vegetarian']),
  pizza('Premium', 'VEGAN', 'Green Thumb', 'Vegan cheese, spinach, capsicum, red onion and olives.', ['TOMATO', 'CHVEGAN', 'SPINACH', 'CAPSICUM', 'ONION', 'OLIVE'], ['Vegetarian']),
  pizza('Value', 'CHEESE', 'Just Cheese', 'Tomato sauce and plenty of mozzarella.', ['TOMATO', 'CHEESE', 'CHEESE'], ['Vegetarian']),
  pizza('Value', 'HAM', 'Ham & Cheese', 'Smoked ham over mozzarella.', ['TOMATO', 'CHEESE', 'HAM']),
  pizza('Value', 'BEEF', 'Beef & Onion', 'Ground beef and red onion on smoky BBQ sauce.', ['BBQ', 'CHEESE', 'BEEF', 'ONION']),
  pizza('Value', 'SPICYVEG', 'Little Heat', 'Jalapeños, red onion and cherry tomatoes.', ['TOMATO', 'CHEESE', 'JALAPENO', 'ONION', 'CHERRYTOMATO'], ['Vegetarian', 'Spicy']),

  item('Pasta.Baked', 'PASTA.BOLOGNESE', 'Penne Bolognese', 'Slow-cooked beef ragù, baked under mozzarella.', 1200, ['bowl', '#c1492a']),
  item('Pasta.Baked', 'PASTA.CARBONARA', 'Penne Carbonara', 'Bacon and cracked pepper in a creamy sauce.', 1200, ['bowl', '#f3dfa6']),
  item('Pasta.Baked', 'PASTA.PESTO', 'Penne al Pesto', 'Basil pesto, spinach and feta.', 1100, ['bowl', '#7d9f3d'], VEGETARIAN),

  item('Side.Breads', 'SIDE.GARLICBREAD', 'Garlic Bread', 'A warm baguette with garlic and parsley butter.', 500, ['bread', '#f6dd8f'], VEGETARIAN),
  item('Side.Breads', 'SIDE.CHEESYBREAD', 'Cheesy Garlic Bread', 'Our garlic bread under melted mozzarella.', 700, ['bread', '#f9c846'], VEGETARIAN),
  item('Side.Chicken', 'SIDE.WINGS', 'Sticky Wings', 'Six glazed wings with one or two dips.', 900, ['wings', '#a8481f'], { dips: { min: 1, max: 2, included: ['DIP.AIOLI'] } }),
  item('Side.Chicken', 'SIDE.HOTWINGS', 'Hot Wings', 'Six wings in chilli butter, with a dip to cool off.', 900, ['wings', '#d4501e'], { dips: { min: 1, max: 2, included: ['DIP.AIOLI'] }, legends: ['Spicy'] }),
  item('Side.Chicken', 'SIDE.BITES', 'Chicken Bites', 'Crumbed chicken breast, golden from the oven.', 800, ['bites', '#dc9a3e'], { dips: { min: 0, max: 2, included: [] } }),
  item('Side.Potato', 'SIDE.CHIPS', 'Oven Chips', 'Thick cut, with rosemary salt.', 550, ['chips', '#f3c44f'], { ...VEGETARIAN, dips: { min: 0, max: 1, included: [] } }),
  item('Side.Potato', 'SIDE.SWEETCHIPS', 'Sweet Potato Chips', 'Crisp outside and soft inside.', 650, ['chips', '#ec8a34'], VEGETARIAN),

  item('Dessert.Warm', 'DESSERT.FONDANT', 'Chocolate Fondant', 'A warm pudding with a molten middle.', 650, ['cake', '#55301f'], VEGETARIAN),
  item('Dessert.Warm', 'DESSERT.CARAMEL', 'Salted Caramel Pudding', 'Sticky sponge in caramel sauce.', 650, ['cake', '#b8722c'], VEGETARIAN),
  item('Dessert.Warm', 'DESSERT.COOKIE', 'Skillet Cookie', 'Soft, warm and full of chocolate chunks.', 500, ['cookie', '#d9a05b'], VEGETARIAN),
  item('Dessert.Cold', 'DESSERT.VANILLA', 'Vanilla Panna Cotta', 'Set cream with vanilla bean.', 550, ['cake', '#f5e6c4'], { variety: 'Panna Cotta' }),
  item('Dessert.Cold', 'DESSERT.BERRY', 'Raspberry Panna Cotta', 'Set cream with crushed raspberries.', 550, ['cake', '#e77f97'], { variety: 'Panna Cotta' }),

  item('Drinks.Soft', 'DRINK.COLA', 'Cola', 'Our own cola, served cold.', 400, ['bottle', '#47231a'], TWO_BOTTLES),
  item('Drinks.Soft', 'DRINK.LEMONADE', 'Cloudy Lemonade', 'Sharp, sweet and fizzy.', 400, ['bottle', '#ecd962'], TWO_BOTTLES),
  item('Drinks.Soft', 'DRINK.ORANGE', 'Blood Orange Soda', 'Sparkling, with real juice.', 400, ['bottle', '#ee6a2c'], TWO_BOTTLES),
  item('Drinks.Soft', 'DRINK.WATER', 'Spring Water', '600 ml, still.', 300, ['bottle', '#a8d8ee']),
  item('Drinks.Soft', 'DRINK.ICEDTEA', 'Peach Iced Tea', 'A 375 ml can.', 350, ['can', '#f0a06b']),
  item('Drinks.Beer', 'DRINK.LAGER', 'Harbour Lager', 'A 375 ml can, 4.5%. Sold only with food.', 700, ['can', '#24608f'], { isAlcohol: true }),
  item('Drinks.Beer', 'DRINK.CIDER', 'Orchard Cider', 'A 375 ml can, 4.8%. Sold only with food.', 700, ['can', '#4f8f3a'], { isAlcohol: true }),
]
