import { Suspense, useEffect } from 'react'
import { ErrorView } from '#/components/notices/ErrorView'
import { Screen } from '#/components/screen/Screen'
import { PageSpinner } from '#/features/web-pages/PageSpinner'
import { splash } from '#/platform/splash'
import { useVantarosTheme } from '#/theme/useVantarosTheme'

export function ErrorScene({ resetError }: { resetError: () => void }) {
  const { colours, spacing } = useVantarosTheme()

  // In place of the first screen, nobody else would: a container without its navigator is never ready.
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
