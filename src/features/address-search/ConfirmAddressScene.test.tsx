/*
 * Checks that the confirm screen holds the customer back while a required detail is missing, and
 * that it leaves once its address is gone. Both tests store an address before rendering, because
 * the card draws nothing without one.
 */
import { act, screen } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { expectRoute } from '#test/addressSearch'
import { renderInApp } from '#test/renderInApp'
import { ConfirmAddressScene } from './ConfirmAddressScene'

const ADDRESS = { structuredAddress: { title: '8 Lantern Walk', subtitle: '238801' }, storeNo: 9001 }

test('Singapore cannot continue before the kind of home is chosen', async () => {
  await renderInApp(<ConfirmAddressScene />, {
    market: 'SG',
    prepare: ({ store }) => store.dispatch(rootActions.addSearchAddress(ADDRESS)),
  })

  expect(await screen.findByText('8 Lantern Walk')).toBeVisible()
  expect(screen.getByRole('button', { name: 'Continue' })).toBeDisabled()
})

test('the screen goes back when its address is gone', async () => {
  const { store } = await renderInApp(<ConfirmAddressScene />, {
    route: { name: 'confirmAddress' },
    otherRoutes: ['delivery_autocomplete'],
    prepare: (app) => app.store.dispatch(rootActions.addSearchAddress(ADDRESS)),
  })
  // Puts a screen beneath the confirm screen, since ConfirmAddress goes back only when canGoBack
  // is true.
  act(() =>
    navigationRef.resetRoot({
      index: 1,
      routes: [{ name: 'delivery_autocomplete' }, { name: 'confirmAddress' }],
    }),
  )
  await expectRoute('confirmAddress')

  // void keeps the result of dispatch from being returned to act.
  act(() => void store.dispatch(rootActions.resetAutoCompleteScenario()))
  await expectRoute('delivery_autocomplete')
})
