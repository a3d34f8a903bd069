/*
 * Guards the colour that the layout has to repeat as a literal.
 */
import { baseTheme } from '#/packages/ubo-ux'
import { orderActivity } from './orderActivity'

// Handing the layout back lets the test search its text.
jest.mock('expo-widgets', () => ({ createLiveActivity: (_name: string, layout: string) => layout }))

test("the activity, which cannot import the kit, still has the brand's colour", () =>
  expect(orderActivity).toContain(baseTheme.colors.fill.brand))
