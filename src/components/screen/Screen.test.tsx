import { act, waitFor } from '@testing-library/react-native'
import { StatusBar } from 'react-native'
import { goBack, navigate } from '#/services/routing/navigationRef'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { Screen } from './Screen'

const otherRoutes = ['home']

test('each focus, and no redraw, reports the view and runs the focus action', async () => {
  const onFocus = jest.fn()
  const basket = () => (
    <Screen screenName="basket" screenClass="basket-scene" onFocusEffect={() => void onFocus()} />
  )
  const { sandbox, rerender } = await renderInApp(basket(), { otherRoutes })

  rerender(basket())
  expect(onFocus).toHaveBeenCalledTimes(1)
  act(() => navigate('home'))
  act(() => goBack())

  expect(onFocus).toHaveBeenCalledTimes(2)
  const views = () =>
    sandbox.events('UBO.MOBILE.Flow.ScreenView').filter(({ service }) => service === 'new-relic')
  await waitFor(() => expect(views()).toHaveLength(2))
  expect(views()[0]?.properties).toMatchObject({
    ScreenName: 'basket',
    ScreenClass: 'basket-scene',
  })
})

test('the back handler holds under another screen, and goes with its own', async () => {
  const backHandler = jest.fn(() => true)
  const { rerender } = await renderInApp(null, { otherRoutes })
  rerender(<Screen backHandler={backHandler} />)

  act(() => navigate('home'))
  act(() => void phone.pressBack())
  expect(backHandler).toHaveBeenCalledTimes(1)

  rerender(null)
  act(() => void phone.pressBack())
  expect(backHandler).toHaveBeenCalledTimes(1)
})

test('the status bar is dark over the white top bars, unless a screen asks otherwise', async () => {
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle')
  const { rerender } = await renderInApp(<Screen />)
  expect(setBarStyle).toHaveBeenLastCalledWith('dark-content')

  rerender(<Screen statusBarStyle="light-content" />)
  expect(setBarStyle).toHaveBeenLastCalledWith('light-content')
})
