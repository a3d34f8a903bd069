/*
 * Renders ApplicationProvider over a bare store and reads its context through a hook, to show how
 * long a local update outlives the store's own value.
 */
import { configureStore, Tuple } from '@reduxjs/toolkit'
import { act, renderHook } from '@testing-library/react-native'
import { use } from 'react'
import { Provider } from 'react-redux'
import { ApplicationContext } from '#/services/application/ApplicationContext'
import { rootActions } from '#/state/rootActions'
import { rootReducer } from '#/state/rootReducer'
import { ApplicationProvider } from './ApplicationProvider'

test('a local update holds until the application slice next changes', () => {
  // The empty Tuple leaves out the default middleware, and no flows run, so only the reducers
  // answer an action.
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() })
  const { result } = renderHook(() => use(ApplicationContext), {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <ApplicationProvider>{children}</ApplicationProvider>
      </Provider>
    ),
  })
  const { sessionID } = store.getState().sessionReducer

  act(() => result.current.update({ OTWebHandover: 'local', sessionID: 'ignored' }))
  expect(result.current).toMatchObject({ OTWebHandover: 'local', sessionID })

  act(() => void store.dispatch(rootActions.updateDeviceId('device-1')))
  // The new device ID gives the slice a new identity, which drops the local copy and brings the
  // slice's own OTWebHandover back.
  expect(result.current).toMatchObject({ OTWebHandover: '', deviceId: 'device-1', sessionID })
})
