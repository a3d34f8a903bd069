import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { MenuLoadingSplashScreen } from './MenuLoadingSplashScreen'
import { RetryDialog } from './RetryDialog'

/** In place of a menu that is still loading, or that failed to. */
export function MissingMenu() {
  const dispatch = useAppDispatch()
  const hasFailed = useAppSelector((state) => Boolean(state.menuReducer.error))

  return (
    <>
      <MenuLoadingSplashScreen />
      {hasFailed && <RetryDialog onRetry={() => dispatch(rootActions.fetchMenu.request())} />}
    </>
  )
}
