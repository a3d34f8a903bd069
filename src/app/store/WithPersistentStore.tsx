import { type PropsWithChildren, useState } from 'react'
import { Provider } from 'react-redux'
import { PersistGate } from 'redux-persist/integration/react'
import type { BuildIdentity } from '#/state/actions/applicationActions'
import { createAppStore } from './createAppStore'

/** Provides the store, and draws nothing until its saved state is back. */
export function WithPersistentStore({ children, ...identity }: PropsWithChildren<BuildIdentity>) {
  const [{ store, persistor }] = useState(() => createAppStore({ identity }))

  return (
    <PersistGate persistor={persistor}>
      <Provider store={store}>{children}</Provider>
    </PersistGate>
  )
}
