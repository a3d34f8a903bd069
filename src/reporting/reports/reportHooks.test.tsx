import { act } from '@testing-library/react-native'
import { useEffect } from 'react'
import { rootActions } from '#/state/rootActions'
import { renderInApp } from '#test/renderInApp'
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

  expect(onEffect).toHaveBeenCalledTimes(1)
})
