import { createInstance } from 'i18next'
import type { MenuCategory, ProductBrief } from '#/ordering/menu/menuCategory'
import { getSearchCategory } from './getSearchCategory'

const product = (name: string, description?: string): ProductBrief => ({
  code: name,
  type: 'Product',
  name,
  description,
  imageUrl: '',
  smallImageUrl: '',
})

const PIZZAS: MenuCategory = {
  code: 'Menu.Pizza',
  name: 'Pizzas',
  ranges: [
    { title: 'Classics', products: [product('Tropical', 'Ham and pineapple'), product("Chef's Special")] },
    {
      title: 'Value',
      products: [
        product('Ham & Cheese', 'Smoky'),
        product('Peri-Peri'),
        product('Jalapeño Phở'),
        product('照り焼きチキンバーガー'),
      ],
    },
  ],
}

const search = async (typed: string) => getSearchCategory(PIZZAS, typed, await createInstance().init())

test.each([
  ['HAM', ['Ham & Cheese', 'Tropical']],
  ['cheese  ham ', ['Ham & Cheese']],
  ['ham smoky', []],
  ["Chef's Special", ["Chef's Special"]],
  ['Peri-Peri', ['Peri-Peri']],
  ['jalapeno pho', ['Jalapeño Phở']],
  ['Périperi', ['Peri-Peri']],
  ['チキンバ', ['照り焼きチキンバーガー']],
  ['チキンハ', []],
])('"%s" finds %j', async (typed, names) => {
  const { ranges } = await search(typed)
  expect(ranges.map(({ title, products }) => [title, products.map(({ name }) => name)])).toEqual([
    ['Search Results', names],
  ])
})

test.each(['', '12?!'])('"%s" leaves the category as it is', async (typed) => {
  expect(await search(typed)).toBe(PIZZAS)
})
