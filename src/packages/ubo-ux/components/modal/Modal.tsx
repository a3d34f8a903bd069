/*
 * Assembles a modal dialog from the shared dialog parts: a window around a card with header, body
 * and footer. The same `dialog` props go to each part, while `align` and `style` are held back:
 * the first places the card within the layer, the second styles the card itself.
 */
import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { DialogBody } from '../dialog/DialogBody'
import { DialogHeader } from '../dialog/DialogHeader'
import type { DialogProps } from '../dialog/DialogProps'
import { DialogWindow } from '../dialog/DialogWindow'
import { ModalFooter } from '../dialog/ModalFooter'

export type ModalProps = DialogProps & { align?: 'top' | 'center'; accessibilityLabel?: string }

export function Modal({ align, accessibilityLabel, style, ...dialog }: ModalProps) {
  const styles = useStyles(align)
  // `||` rather than `??`, so an empty label also falls back to the title. The window and the
  // region inside it share the result.
  const label = accessibilityLabel || dialog.title

  return (
    <DialogWindow
      {...dialog}
      component="Modal"
      label={label}
      safeEdges={['top', 'right', 'bottom', 'left']}
      layerStyle={styles.layer}
    >
      <View role="region" aria-label={label} style={[styles.container, style]}>
        <DialogHeader {...dialog} titleSize="xl" />
        <DialogBody {...dialog} style={styles.childContainer} />
        <ModalFooter {...dialog} />
      </View>
    </DialogWindow>
  )
}

/**
 * Only `top` moves the card up; `center` and a missing `align` both centre it. `maxHeight` keeps a
 * long dialog within the padded layer, and the hidden overflow clips header, body and footer to
 * the rounded corners.
 */
const useStyles = createUseStyles(
  ({ borders, colors, shadows, size, zIndex }, align: ModalProps['align']) => ({
    // The card's margin is the layer's padding: a margin would come on top of the card's full width.
    layer: { justifyContent: align === 'top' ? 'flex-start' : 'center', padding: size[400] },
    container: {
      ...shadows.lg,
      width: '100%',
      maxWidth: size.getSize(9500),
      maxHeight: '100%',
      borderRadius: borders.radius.xxl,
      overflow: 'hidden',
      zIndex: zIndex.modal,
    },
    childContainer: { flexGrow: 1, backgroundColor: colors.surface.primary },
  }),
)
