/*
 * Shows one button whose presses are counted in a persisted Redux store, inside a native stack
 * navigator. The store, its epic middleware and the persistor are made once, as the module loads,
 * and the gate holds back the screen until the stored count is restored.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { combineReducers, configureStore, createSlice, Tuple } from '@reduxjs/toolkit'
import { Pressable, Text } from 'react-native'
import { Provider, useDispatch } from 'react-redux'
import { createEpicMiddleware } from 'redux-observable'
import { persistReducer, persistStore } from 'redux-persist'
import { PersistGate } from 'redux-persist/integration/react'
import { ignoreElements } from 'rxjs'
import { storage } from '#/platform/storage'

const presses = createSlice({ name: 'presses', initialState: 0, reducers: { press: (count) => count + 1 } })

const flows = createEpicMiddleware()
const store = configureStore({
  reducer: persistReducer(
    {
      key: 'bare-frame',
      storage: { getItem: storage.loadString, setItem: storage.saveString, removeItem: storage.remove },
    },
    combineReducers({ presses: presses.reducer }),
  ),
  // This list replaces the toolkit's default middleware, and with it the serialisability check,
  // which would complain of the functions in redux-persist's actions.
  middleware: () => new Tuple(flows),
  devTools: false,
})
// The middleware must be attached to a store before it can run an epic. An epic that returned its
// actions unfiltered would dispatch them again without end.
flows.run((action$) => action$.pipe(ignoreElements()))
const persistor = persistStore(store)

const { Navigator, Screen } = createNativeStackNavigator()

function Home() {
  const dispatch = useDispatch()
  return (
    <Pressable role="button" onPress={() => dispatch(presses.actions.press())}>
      <Text>Pick Up</Text>
    </Pressable>
  )
}

/** The least that an app on our runtime, store and navigation libraries can be: one screen with one button. */
export function BareFrame() {
  return (
    <PersistGate persistor={persistor}>
      <Provider store={store}>
        <NavigationContainer>
          <Navigator screenOptions={{ headerShown: false }}>
            <Screen name="home" component={Home} />
          </Navigator>
        </NavigationContainer>
      </Provider>
    </PersistGate>
  )
}
