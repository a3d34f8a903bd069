/*
 * Draws up to two actions of the delivery search, the left one above the right one. Missing
 * buttons are dropped before drawing, so a caller may pass both, either or neither. Each remaining
 * button becomes a SearchAction, which takes its colours from the button's style. The text of a
 * button is also its key, so the two texts have to differ.
 */
import compact from 'lodash/compact'
import { Keyboard, View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import type { DeliverySearchActionButton } from '#/packages/address-feature/delivery-search/deliverySearchTypes'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

const TEST_ID = 'delivery-address-results-error-title-container'

export type ButtonPair = { leftButton?: DeliverySearchActionButton; rightButton?: DeliverySearchActionButton }

export function ButtonsContainer({ leftButton, rightButton }: ButtonPair) {
  return (
    <View>
      {compact([leftButton, rightButton]).map((button) => (
        <SearchAction key={button.text} {...button} />
      ))}
    </View>
  )
}

function SearchAction({ buttonStyle, text, onPress }: DeliverySearchActionButton) {
  const styles = useStyles({ isMain: buttonStyle === 'MainAction' })

  // Without a handler the tap does nothing and leaves the keyboard open. Otherwise the keyboard is
  // closed before the handler runs.
  function press() {
    if (!onPress) return
    Keyboard.dismiss()
    onPress()
  }

  return (
    <View testID={TEST_ID}>
      <ActionButton
        testID={`${TEST_ID}.button`}
        text={text}
        textFontWeight="semibold"
        containerStyle={styles.button}
        textStyle={styles.text}
        onPress={press}
      />
    </View>
  )
}

const useStyles = createUseThemedStyles(({ colours }, { isMain }: { isMain: boolean }) => ({
  button: {
    backgroundColor: isMain ? colours.selectButtonColor : colours.deemphasisedBlue,
    borderRadius: 8,
    marginTop: 10,
    minHeight: 45,
  },
  text: { color: isMain ? colours.defaultButtonText : colours.actionAlternative },
}))
