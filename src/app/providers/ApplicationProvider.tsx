/*
 * Lays a local copy over the store's record and dispatches each update to the store as well. The
 * session ID comes from the session slice, whatever an update holds.
 */
import isEqual from 'lodash/isEqual'
import { useState, type PropsWithChildren } from 'react'
import { ApplicationContext, type ApplicationSettings } from '#/services/application/ApplicationContext'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** The application slice as a context. Local updates hold until the slice next changes. */
export function ApplicationProvider({ children }: PropsWithChildren) {
  const dispatch = useAppDispatch()
  const slice = useAppSelector((state) => state.applicationReducer)
  const sessionID = useAppSelector((state) => state.sessionReducer.sessionID)
  const [copy, setCopy] = useState({ of: slice, record: slice })
  // The copy counts only while the slice is the very object it was made from, so no effect is
  // needed to reset it.
  const record = copy.of === slice ? copy.record : slice

  function update(changes: Partial<ApplicationSettings>) {
    const merged = { ...record, ...changes }
    if (!isEqual(merged, record)) setCopy({ of: slice, record: merged })
    // The session ID belongs to another slice, so it is left out of the settings action.
    const { sessionID: _session, ...settings } = merged
    dispatch(rootActions.applicationSettingsUpdate(settings))
  }

  return <ApplicationContext value={{ ...record, sessionID, update }}>{children}</ApplicationContext>
}
