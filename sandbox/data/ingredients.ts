/**
 * Holds the crusts, sauces, toppings and dips that products are made of, each with its extra price
 * and the colour to draw it in. The four lists share one entry type, and just the toppings carry a
 * shape. Recipes and size limits in the product list refer to entries by code, and findIngredient
 * turns such a code back into its entry. A code must therefore be unique across all four lists,
 * not just within its own.
 */
export type Shape = 'shreds' | 'slice' | 'ring' | 'strip' | 'chunk' | 'leaf' | 'mushroom' | 'prawn'

export type Ingredient = {
  code: string
  name: string
  /** In cents, for each unit beyond the recipe. */
  price: number
  colour: string
  /** How a topping is drawn. */
  shape?: Shape
}

const ingredient = (
  code: string,
  name: string,
  price: number,
  colour: string,
  shape?: Shape,
): Ingredient => ({
  code,
  name,
  price,
  colour,
  shape,
})

export const CRUSTS = [
  ingredient('CLASSIC', 'Classic', 0, '#e3a857'),
  ingredient('THIN', 'Thin & Crispy', 0, '#cf8a3c'),
  ingredient('PAN', 'Deep Pan', 100, '#d99a3f'),
  ingredient('GLUTENFREE', 'Gluten Free', 300, '#dcb77e'),
  ingredient('STUFFED', 'Cheese Stuffed', 350, '#efbd5d'),
]

export const SAUCES = [
  ingredient('TOMATO', 'Tomato', 0, '#c9361f'),
  ingredient('BBQ', 'Smoky BBQ', 0, '#6f2c17'),
  ingredient('GARLIC', 'Garlic Cream', 50, '#f4ead0'),
  ingredient('PESTO', 'Basil Pesto', 100, '#648a32'),
]

/** Asks for a pizza without any. */
export const NO_SAUCE = 'no-sauce'

/**
 * Recipes name these codes as plain strings, which the compiler does not check, so a renamed
 * topping has to be renamed in the products as well.
 */
export const TOPPINGS = [
  ingredient('CHEESE', 'Mozzarella', 200, '#fbe39a', 'shreds'),
  ingredient('CHVEGAN', 'Vegan Cheese', 250, '#f7e8b8', 'shreds'),
  ingredient('FETA', 'Feta', 200, '#fffaf0', 'chunk'),
  ingredient('PEPPERONI', 'Pepperoni', 200, '#b5301d', 'slice'),
  ingredient('HAM', 'Smoked Ham', 200, '#e58f86', 'chunk'),
  ingredient('BACON', 'Bacon', 200, '#ad4632', 'strip'),
  ingredient('BEEF', 'Ground Beef', 200, '#6d4028', 'chunk'),
  ingredient('SAUSAGE', 'Fennel Sausage', 200, '#96583a', 'slice'),
  ingredient('CHICKEN', 'Roast Chicken', 250, '#dba868', 'chunk'),
  ingredient('PRAWN', 'Prawns', 300, '#f28d63', 'prawn'),
  ingredient('MUSHROOM', 'Mushrooms', 150, '#cdb392', 'mushroom'),
  ingredient('ONION', 'Red Onion', 100, '#93407c', 'strip'),
  ingredient('CAPSICUM', 'Capsicum', 100, '#3f9135', 'strip'),
  ingredient('OLIVE', 'Olives', 150, '#33292c', 'ring'),
  ingredient('JALAPENO', 'Jalapeños', 100, '#5d9a2b', 'ring'),
  ingredient('PINEAPPLE', 'Pineapple', 100, '#f8c722', 'chunk'),
  ingredient('CHERRYTOMATO', 'Cherry Tomatoes', 150, '#e8452c', 'slice'),
  ingredient('SPINACH', 'Baby Spinach', 100, '#2f7032', 'leaf'),
  ingredient('BASIL', 'Fresh Basil', 100, '#3f9440', 'leaf'),
]

/** The dips of a recipe must be free: a basket does not tell a kept dip from an added one. */
export const DIPS = [
  ingredient('DIP.AIOLI', 'Aioli', 0, '#f7edc8'),
  ingredient('DIP.BBQ', 'BBQ Dip', 0, '#6f2c17'),
  ingredient('DIP.CHILLI', 'Hot Chilli Dip', 0, '#d9381e'),
  ingredient('DIP.TRUFFLE', 'Truffle Mayo', 100, '#d6c3a1'),
]

/**
 * The lists are searched in this order and the first match wins. The DIP. prefix keeps the sauce
 * BBQ and the dip DIP.BBQ apart. A null or unknown code gives undefined, and so does NO_SAUCE,
 * which is no entry of SAUCES.
 */
export const findIngredient = (code?: string | null) =>
  [...CRUSTS, ...SAUCES, ...TOPPINGS, ...DIPS].find((entry) => entry.code === code)
