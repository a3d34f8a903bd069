/*
 * Opens a dialog with the system picker beside a button that shows the chosen label. The button
 * and the dialog both hand their views to `useDialogPosition`, which supplies the dialog's
 * position. A new value goes through `InlinePicker` to the caller and leaves `open` alone, so a
 * press on the `ClickAway` area is what ends the choice.
 */
import { useState } from 'react'
import { Modal, Pressable, Text, View } from 'react-native'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'
import { suffixedId } from '../testIds'
import { ClickAway } from './ClickAway'
import { InlinePicker } from './InlinePicker'
import { chosenLabel, type PickerProps } from './pickerProps'
import { useDialogPosition } from './usePlacement'

/** The system's wheel in a dialog beside its button. The dialog stays open while the wheel turns. */
export function IOSPicker(props: PickerProps) {
  const [anchor, setAnchor] = useState<View | null>(null)
  // The dialog's view exists only while `open` is true. Holding it in state causes another render
  // once it mounts, so the position can take it into account; React sets it back to null when the
  // dialog goes.
  const [dialog, setDialog] = useState<View | null>(null)
  const [open, setOpen] = useState(false)
  const position = useDialogPosition(anchor, dialog, open)
  const styles = useStyles({ open })

  return (
    <View testID={props.testID}>
      <Pressable ref={setAnchor} role="button" aria-expanded={open} onPress={() => setOpen(!open)}>
        <View testID={suffixedId(props.testID, '.pickerButton')} style={styles.pickerButton}>
          <Text style={styles.pickerText}>{chosenLabel(props)}</Text>
          <StaticSvgIcon name="menuDown" isUnstyled />
        </View>
      </Pressable>
      {open && (
        <Modal transparent>
          <ClickAway onPress={() => setOpen(false)} />
          <View ref={setDialog} style={[styles.pickerWrapper, position]}>
            <InlinePicker {...props} />
          </View>
        </Modal>
      )}
    </View>
  )
}

/**
 * The button's height grows with the full font scale, so 1.5 gives 32 * 1.5 = 48. The wrapper's
 * `zIndex` of 2 keeps the wheel above the `ClickAway` area, which has 1.
 */
const useStyles = createUseThemedStyles((theme, { open }: { open: boolean }, { fontScale }) => {
  const { small } = theme.spacing
  return {
    pickerWrapper: {
      ...cardStyles(theme).shadowContainer,
      marginLeft: -small / 2,
      position: 'absolute',
      zIndex: 2,
    },
    pickerButton: {
      alignItems: 'center',
      backgroundColor: open ? 'lightgray' : 'transparent',
      borderRadius: 10,
      flexDirection: 'row',
      height: 32 * fontScale,
      marginRight: small,
      paddingLeft: small,
    },
    pickerText: { ...textStyle(theme.fontSizes.textInput).text, flexGrow: 1 },
  }
})
