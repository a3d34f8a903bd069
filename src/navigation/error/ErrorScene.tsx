import { useEffect } from 'react'
import { ErrorView } from '#/components/notices/ErrorView'
import { Screen } from '#/components/screen/Screen'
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
      <ErrorView resetError={resetError} />
    </Screen>
  )
}
