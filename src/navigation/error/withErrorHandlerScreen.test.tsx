import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { renderInApp } from '#test/renderInApp'
import { withErrorHandlerScreen } from './withErrorHandlerScreen'

test('a screen that fails to draw is reported, and gets another try', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  let isBroken = true
  const Scene = withErrorHandlerScreen(() => {
    if (isBroken) throw new Error('No dough')
    return <Text>Menu</Text>
  })

  const { sandbox, rerender } = await renderInApp(null, {
    route: { name: 'product', params: { itemCode: 'P1' } },
  })
  rerender(<Scene />)
  await waitFor(() =>
    expect(sandbox.events('UBO.MOBILE.Flow.Error.Mobile')[0]?.properties).toMatchObject({
      message: 'No dough',
      name: 'product',
      params: '{"itemCode":"P1"}',
    }),
  )

  isBroken = false
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }))
  expect(await screen.findByText('Menu')).toBeOnTheScreen()
})
