/**
 * Describes the menu pages with their sections and pictures, and the badges for product legends. A
 * page code and a section key joined by a dot give the section code that products carry: Menu.Side
 * and Potato make Menu.Side.Potato, which is named Chips.
 */
type Page = {
  code: string
  name: string
  /** The ground of its picture. */
  colour: string
  /** The products in its picture. */
  pictured: string[]
  /** Section names by the last part of their code. */
  sections: Record<string, string>
}

/**
 * A product in a new section needs that section's key here, or the section has no name. The codes
 * in pictured are those of PRODUCTS.
 */
export const PAGES: Page[] = [
  {
    code: 'Menu.Pizza',
    name: 'Pizzas',
    colour: '#b9301f',
    pictured: ['PIZZA.WORKS'],
    sections: { Classic: 'Classics', Premium: 'Premium', Value: 'Everyday Value', Halves: 'Make Your Own' },
  },
  {
    code: 'Menu.Deal',
    name: 'Deals',
    colour: '#1f5c4a',
    pictured: ['SIDE.GARLICBREAD', 'DRINK.COLA', 'PIZZA.PEPPERONI'],
    sections: { Bundles: 'Bundles' },
  },
  {
    code: 'Menu.Side',
    name: 'Sides',
    colour: '#b8651b',
    pictured: ['SIDE.WINGS'],
    sections: { Breads: 'Breads', Chicken: 'Chicken', Potato: 'Chips' },
  },
  {
    code: 'Menu.Pasta',
    name: 'Pasta',
    colour: '#5d7a2a',
    pictured: ['PASTA.BOLOGNESE'],
    sections: { Baked: 'Baked Pasta' },
  },
  {
    code: 'Menu.Dessert',
    name: 'Desserts',
    colour: '#7b3b5e',
    pictured: ['DESSERT.FONDANT'],
    sections: { Warm: 'From the Oven', Cold: 'From the Fridge' },
  },
  {
    code: 'Menu.Drinks',
    name: 'Drinks',
    colour: '#24608f',
    pictured: ['DRINK.LEMONADE', 'DRINK.COLA', 'DRINK.ORANGE'],
    sections: { Soft: 'Soft Drinks', Beer: 'Beer & Cider' },
  },
]

/**
 * The keys are the values allowed in a product's legends, so a new legend has to be added in both
 * places.
 */
export const LEGENDS = {
  Vegetarian: { colour: '#2f7d32', letter: 'V' },
  Spicy: { colour: '#c9361f', letter: 'S' },
  New: { colour: '#24608f', letter: 'N' },
}
