/*
 * Tests the report hooks inside rendered components. One test guards the identity of what the
 * hooks return, since effects list it among their dependencies; the other checks that marketing
 * gets screen views for customers but not for guests.
 */
import { act, waitFor } from '@testing-library/react-native'
import { useEffect } from 'react'
import { rootActions } from '#/state/rootActions'
import { renderInApp } from '#test/renderInApp'
import { renderSignedIn } from '#test/renderSignedIn'
import { useReportCheckout } from './useReportCheckout'
import { useReportError } from './useReportError'
import { useReportInteract } from './useReportInteract'
import { useReportLoyalty } from './useReportLoyalty'
import { useReportProduct } from './useReportProduct'

function Reporter({ onEffect }: { onEffect: () => void }) {
  const interact = useReportInteract()
  const checkout = useReportCheckout()
  const product = useReportProduct()
  const loyalty = useReportLoyalty()
  const error = useReportError()
  // A hook that returned a new object on a redraw would run this effect again and raise the count.
  useEffect(() => onEffect(), [onEffect, interact, checkout, product, loyalty, error])
  return null
}

test('an effect that depends on a report does not run again when the order changes', async () => {
  const onEffect = jest.fn()
  const { store } = await renderInApp(<Reporter onEffect={onEffect} />)

  act(() => {
    store.dispatch(rootActions.resetOrderId())
    store.dispatch(rootActions.updateDeviceId('another'))
  })

  // The one call comes from mounting.
  expect(onEffect).toHaveBeenCalledTimes(1)
})

function ScreenView() {
  const { reportScreenView } = useReportInteract()
  // `void` keeps the promise from being returned, as React would take a returned value for a
  // cleanup function.
  useEffect(() => void reportScreenView('home', 'home-scene'), [reportScreenView])
  return null
}

test.each([
  ['a guest', renderInApp, []],
  ['a customer', renderSignedIn, [{ event: 'v', organization_id: '1' }]],
])('marketing hears of screen views only when signed in: %s', async (_, render, events) => {
  const { sandbox } = await render(<ScreenView />)
  // The feature event is the last step of a screen view report, so once it is here the marketing
  // senders have had their turn.
  await waitFor(() => expect(sandbox.events('screenview.home')).toHaveLength(1))
  // An empty list matches only an empty list, so the guest row proves that nothing was sent.
  expect(sandbox.state.marketingEvents).toMatchObject(events)
})
