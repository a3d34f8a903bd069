import { ActionButton } from '#/components/buttons/ActionButton'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

type Props = { text: string; onPress: () => void; isPlain?: boolean; testID?: string }

/** A prompt's answer, across its whole width: filled, or plain for the one that declines. */
export function PromptButton({ isPlain, ...button }: Props) {
  const styles = useStyles()
  return (
    <ActionButton
      {...button}
      containerStyle={[styles.button, isPlain && styles.plain]}
      textStyle={isPlain && styles.plainText}
    />
  )
}

const useStyles = createUseThemedStyles(({ colours }) => ({
  button: { alignSelf: 'stretch' },
  plain: { backgroundColor: 'transparent' },
  plainText: { color: colours.actionAlternative },
}))
