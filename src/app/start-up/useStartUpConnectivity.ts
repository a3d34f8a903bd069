/*
 * Asks for the current reachability first. When online, it dispatches true once and never
 * subscribes to changes. When offline, it dispatches false, then passes on each change up to and
 * including the first true, which ends the stream.
 */
import { useEffect } from 'react'
import { catchError, concatMap, EMPTY, from, map, Observable, of, startWith, takeWhile } from 'rxjs'
import { reachability } from '#/platform/reachability'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/**
 * Nothing is subscribed until the offline branch uses this. An unknown, null connection counts as
 * offline.
 */
const changes = new Observable<boolean>((subscriber) =>
  reachability.subscribe(({ isConnected }) => subscriber.next(Boolean(isConnected))),
)

/** Follows the connection until it is first there. A later loss shows in the requests that fail, not here. */
export function useStartUpConnectivity(): void {
  const dispatch = useAppDispatch()

  useEffect(() => {
    // A read that fails ends the stream quietly and leaves the store's flag as it was.
    const subscription = from(reachability.current())
      .pipe(
        map(({ isConnected }) => Boolean(isConnected)),
        concatMap((isConnected) => (isConnected ? of(true) : changes.pipe(startWith(false)))),
        takeWhile((isConnected) => !isConnected, true),
        catchError(() => EMPTY),
      )
      .subscribe((isConnected) => dispatch(rootActions.setHasInternetConnected(isConnected)))
    return () => subscription.unsubscribe()
  }, [dispatch])
}
