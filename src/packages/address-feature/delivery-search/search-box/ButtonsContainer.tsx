/*
 * Draws a row of up to two action buttons for the delivery search. A press puts the keyboard away
 * before it runs the button's action.
 */
import { Keyboard, View } from 'react-native'
import { Button, createUseStyles } from '#/packages/ubo-ux'
import type { DeliverySearchActionButton } from '../deliverySearchTypes'

type Props = {
  testID?: string
  leftButton?: DeliverySearchActionButton
  rightButton?: DeliverySearchActionButton
}

export function ButtonsContainer({ testID, leftButton, rightButton }: Props) {
  const styles = useStyles()
  // A missing button leaves no gap, since the one that remains stretches over the whole row.
  return (
    <View testID={testID} style={styles.row}>
      {leftButton && <SearchActionButton {...leftButton} />}
      {rightButton && <SearchActionButton {...rightButton} />}
    </View>
  )
}

function SearchActionButton({ buttonStyle, text, onPress, testID }: DeliverySearchActionButton) {
  const styles = useStyles()

  // Without an action the press is ignored and the keyboard stays up.
  function press() {
    if (!onPress) return
    Keyboard.dismiss()
    onPress()
  }

  // A testID of 'close' marks the wrapper, and the button inside becomes 'close.button'; without
  // one, neither gets an id. A buttonStyle other than 'MainAction' gives the secondary look.
  return (
    <View testID={testID} style={styles.button}>
      <Button
        trackingId="address-search-fallback"
        testID={testID && `${testID}.button`}
        type={buttonStyle === 'MainAction' ? 'primary' : 'secondary'}
        size="medium"
        label={text}
        onPress={press}
      />
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  row: { flexDirection: 'row', gap: size[200], padding: size[400], paddingTop: size[200] },
  button: { flex: 1 },
}))
