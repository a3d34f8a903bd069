import { Suspense, useEffect } from 'react'
import { ErrorView } from '#/components/notices/ErrorView'
import { Screen } from '#/components/screen/Screen'
import { PageSpinner } from '#/features/web-pages/PageSpinner'
import { splash } from '#/platform/splash'
import { useVantarosTheme } from '#/theme/useVantarosTheme'

export function ErrorScene({ resetError }: { resetError: () => void }) {
  const { colours, spacing } = useVantarosTheme()

  // The navigation hides the splash once it is ready, which it never is while this scene replaces its navigator.
  useEffect(() => splash.hide(), [])

  return (
    <Screen
      screenName="error"
      screenClass="error-scene"
      backgroundColor={colours.backgroundColor}
      padding={spacing.extraExtraLarge}
    >
      <Suspense fallback={<PageSpinner />}>
        <ErrorView resetError={resetError} />
      </Suspense>
    </Screen>
  )
}
