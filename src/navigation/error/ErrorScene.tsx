import { ErrorView } from '#/components/notices/ErrorView'
import { Screen } from '#/components/screen/Screen'
import { useVantarosTheme } from '#/theme/useVantarosTheme'

export function ErrorScene({ resetError }: { resetError: () => void }) {
  const { colours, spacing } = useVantarosTheme()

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
