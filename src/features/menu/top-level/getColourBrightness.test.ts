import { getColourBrightness } from './getColourBrightness'

test.each([
  ['#000000', 0],
  ['#fff', 1],
  ['yellow', 0.886],
  ['#0000ff', 0.114],
  ['no colour', 0],
])('%s has the brightness %d', (colour, brightness) => {
  expect(getColourBrightness(colour)).toBeCloseTo(brightness)
})
