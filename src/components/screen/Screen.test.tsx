/*
 * Checks what a screen does besides drawing: reporting views, running its focus action, hearing
 * the back button and setting the status bar. Most tests render a screen inside the app, then
 * navigate, redraw or press back. The launch test builds its own parent, because there the order
 * in which listeners subscribe is what counts.
 */
import { act, screen, waitFor } from '@testing-library/react-native'
import { Suspense, use } from 'react'
import { StatusBar, Text } from 'react-native'
import { useBackButton } from '#/platform/back-button/useBackButton'
import { goBack, navigate, navigationRef } from '#/services/routing/navigationRef'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { Screen } from './Screen'

const otherRoutes = ['home']

test('each focus, and no redraw, reports the view and runs the focus action', async () => {
  const onFocus = jest.fn()
  // Each call makes a new `onFocusEffect` function, so the redraw below would run the action again
  // if the effect depended on the function itself.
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
  // Reports reach the sandbox some time after the focus, hence the wait. Two views match the two
  // focuses, with none for the redraw.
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

  // Home now covers the screen, which stays mounted underneath. Its handler must still be called,
  // because the subscription follows the mounting and not the focus.
  act(() => navigate('home'))
  act(() => void phone.pressBack())
  expect(backHandler).toHaveBeenCalledTimes(1)

  rerender(null)
  act(() => void phone.pressBack())
  expect(backHandler).toHaveBeenCalledTimes(1)
})

test("a screen restored at launch hears the back button before the navigation's own listener", async () => {
  const [backHandler, navigationHandler] = [jest.fn(() => true), jest.fn(() => true)]
  let deliverTexts: (text: string) => void
  const texts = new Promise<string>((resolve) => (deliverTexts = resolve))
  // Reading the promise suspends the whole launch, so no effect has run and nobody listens until
  // the texts are delivered.
  const Body = () => <Text>{use(texts)}</Text>
  function Launch() {
    useBackButton(navigationHandler)
    return (
      <Screen backHandler={backHandler}>
        <Body />
      </Screen>
    )
  }
  const { rerender } = await renderInApp(null)
  // This imitates a launch, when the navigation is not ready as the screen first draws. React runs
  // a child's effects before its parent's, so a screen that subscribed at once would be the older
  // listener and be asked last. Not being ready makes it wait for its second draw, after the
  // parent has subscribed.
  const isReady = jest.spyOn(navigationRef, 'isReady').mockReturnValue(false)

  await act(async () =>
    rerender(
      <Suspense>
        <Launch />
      </Suspense>,
    ),
  )
  await act(async () => deliverTexts('Payment'))
  await screen.findByText('Payment')
  isReady.mockRestore()
  act(() => void phone.pressBack())

  expect(backHandler).toHaveBeenCalled()
  expect(navigationHandler).not.toHaveBeenCalled()
})

test('the status bar is dark over the white top bars, unless a screen asks otherwise', async () => {
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle')
  const { rerender } = await renderInApp(<Screen />)
  expect(setBarStyle).toHaveBeenLastCalledWith('dark-content')

  // The style changes while the screen keeps its focus, so the bar has to follow the prop as well
  // as the focus.
  rerender(<Screen statusBarStyle="light-content" />)
  expect(setBarStyle).toHaveBeenLastCalledWith('light-content')
})
