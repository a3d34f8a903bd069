/*
 * Runs OfferManager inside a started order and checks what reaches the order after presses on
 * banners, checkboxes and the add button. Each test calls showOffers first, then mount, and only
 * then looks for anything on the screen. The voucher and basket callbacks write to one shared
 * list, so a test can compare both what was added and in which order.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { settings } from '#/platform/settings'
import { getCategoriesWithProductBrief } from '#/state/selectors/menuSelectors'
import { selectShowOfferIds } from '#/state/selectors/sessionSelectors'
import { renderInStartedOrder } from '#test/startedOrder'
import type { Offer } from '../../../../sandbox/data/offers'
import { OfferManager } from './OfferManager'

async function showOffers(locationCode: string, changeOffers?: (offers: Offer[]) => void) {
  jest.replaceProperty(settings, 'IS_E2E', false)
  const { store, rerender } = await renderInStartedOrder(null, {
    // The offers are edited in place during the preparation, so a test can bend the sandbox data
    // before anything is drawn.
    prepare: ({ sandbox }) => changeOffers?.(sandbox.state.data.offers),
  })
  const added: string[] = []
  // The key decides whether state survives: the same key updates the mounted list, a new one
  // starts a fresh list with empty hook state.
  const mount = (key: string, shouldShowAutoPopup = true) =>
    rerender(
      <OfferManager
        key={key}
        locationCode={locationCode}
        categories={getCategoriesWithProductBrief(store.getState())}
        shouldShowAutoPopup={shouldShowAutoPopup}
        onAddVoucher={(code) => added.push(code)}
        onAddToBasket={({ product }) => added.push(product.code)}
      />,
    )
  return { store, added, mount }
}

async function pressBanner(name: string) {
  // The test renderer measures nothing, so the carousel gets its width by hand before the banner
  // button is looked up.
  fireEvent(await screen.findByTestId('banner-offer-carousel-container'), 'layout', {
    nativeEvent: { layout: { width: 300 } },
  })
  fireEvent.press(screen.getByRole('button', { name: `banner offer image for ${name}` }))
}

const tick = (itemId: string) => fireEvent.press(screen.getByTestId(`offer-item-checkbox-${itemId}`))
const addButton = () => screen.findByRole('button', { name: 'Add to Order' })

test('a grid adds its items in the order chosen, and needs at least one', async () => {
  const { added, mount } = await showOffers('Menu.Side')
  mount('list')
  await pressBanner('Wing It')
  await addButton()

  // The first item starts out chosen, so this tick removes it and leaves the selection empty.
  tick('SIDE.WINGS')
  expect(await addButton()).toBeDisabled()
  tick('SIDE.BITES')
  tick('SIDE.HOTWINGS')
  fireEvent.press(await addButton())

  await waitFor(() => expect(added).toEqual(['SIDE.BITES', 'SIDE.HOTWINGS']))
})

test('an exclusive offer opens by itself once, and adds only the last choice', async () => {
  const { store, added, mount } = await showOffers('Menu.Dessert')
  mount('first')
  await addButton()

  tick('DESSERT.COOKIE')
  // The second tick on the same item must not clear it, as it would in the plain grid.
  tick('DESSERT.COOKIE')
  fireEvent.press(await addButton())
  await waitFor(() => expect(added).toEqual(['DESSERT.COOKIE']))
  // A new key forgets that a popup has opened, so only the id kept in the store can hold it back
  // now.
  mount('second')

  expect(selectShowOfferIds(store.getState())).toEqual(['103'])
  expect(screen.queryByText('Something Sweet')).not.toBeOnTheScreen()
})

test('no popup opens by itself in a list that was built out of sight', async () => {
  const { mount } = await showOffers('Menu.Dessert')
  mount('list', false)
  await screen.findByTestId('banner-offer-carousel-container')
  // Same key and same offers: the check already made while popups were not allowed still counts.
  mount('list', true)
  expect(screen.queryByText('Something Sweet')).not.toBeOnTheScreen()
})

test('a press follows the location that made the offer a banner', async () => {
  const { added, mount } = await showOffers('Menu.Pizza', ([twoLarge]) => {
    // Only the second location shows a banner and allows a popup. Were the first one used, the
    // press would add the item at once and the last expectation would fail.
    const silent = { showBanner: false, showPopUp: false, autoPopUp: false }
    twoLarge?.locations.splice(
      0,
      1,
      { ...silent, locationType: 'ProductDetails', locationCode: 'Menu.Pizza' },
      { ...silent, locationType: 'Menu', locationCode: 'menu.pizza', showBanner: true, showPopUp: true },
    )
  })
  mount('list')
  await pressBanner('Two Large Pizzas')

  await addButton()
  expect(added).toEqual([])
})
