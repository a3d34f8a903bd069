/*
 * Runs two App Insights instances across the hiding of the splash screen, one unloaded beforehand
 * and one kept. Nothing may arrive before the hide, and the queued calls must then take effect in
 * order.
 */
import { splash } from '#/platform/splash'
import { installSandbox } from '#test/installSandbox'
import { startAppInsights } from './startAppInsights'

test('what is reported before the first screen is up is sent afterwards, but not without consent', async () => {
  const sandbox = installSandbox()
  const sent = () => sandbox.events().map(({ name, properties }) => [name, properties.traceID])
  const settle = () => new Promise((resolve) => setTimeout(resolve, 50))

  // Unloaded while the splash is still up, so its SDK is never loaded and "Withdrawn" has nowhere
  // to go.
  const withdrawn = startAppInsights('no-key')
  withdrawn.trackEvent('Withdrawn', {})
  withdrawn.unload()
  const insights = startAppInsights('no-key')
  insights.trackEvent('Started', {})
  // Queued between two events, so only the later one carries the trace id.
  insights.setTraceId('order-1')
  insights.trackEvent('Failed', {})
  await settle()
  expect(sent()).toEqual([])

  splash.hide()
  await settle()
  expect(sent()).toEqual([
    ['Started', undefined],
    ['Failed', 'order-1'],
  ])

  insights.trackEvent('Last', {})
  insights.unload()
  insights.trackEvent('Unloaded', {})
  await settle()
  expect(sent().slice(2)).toEqual([['Last', 'order-1']])
})
