/*
 * Checks order times and store names with the default patterns in English and one French template
 * for the name.
 */
import { createInstance } from 'i18next'
import { getFormattedOrderTime, getFormattedStoreName, getOrderHumanReadableDateTime } from './orderTexts'

const texts = createInstance()
beforeAll(() =>
  texts.init({ lng: 'en', resources: { fr: { translation: { VantarosStore: 'Chez {{storeName}}' } } } }),
)

test("an order time is written on the store's clock", () => {
  // The +10:00 offset must survive: 18:05 reads as 6:05PM even if the tests run in another zone.
  const time = '2024-05-03T18:05:00+10:00'
  expect(getFormattedOrderTime(time, 'en', texts.t)).toBe('6:05PM')
  expect(getOrderHumanReadableDateTime(time, 'en', texts.t)).toBe('6:05PM Fri 3 May')
  expect(getOrderHumanReadableDateTime(null, 'en', texts.t)).toBe('ASAP')
})

test('a store name is capitalised, and not escaped', () => {
  // Default escaping would turn the apostrophe into an HTML entity.
  expect(getFormattedStoreName(texts.getFixedT('fr'), "ST MARY'S")).toBe("Chez St Mary's")
  expect(getFormattedStoreName(texts.t, 'OLD TOWN')).toBe('Old Town')
  expect(getFormattedStoreName(texts.t)).toBe('')
})
