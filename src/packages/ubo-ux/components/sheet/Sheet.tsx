/*
 * Assembles a dialog that sits at the bottom of its window, with header, body and footer stacked
 * in one container. The same `dialog` props are spread into the window and all three parts. Only
 * the two styles are held back: `style` goes to the container and `childContainerStyle` to the
 * body.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { SafeAreaView } from '#/platform/safe-area'
import { createUseStyles } from '../../runtime/createUseStyles'
import { DialogBody } from '../dialog/DialogBody'
import { DialogHeader } from '../dialog/DialogHeader'
import type { DialogProps } from '../dialog/DialogProps'
import { DialogWindow } from '../dialog/DialogWindow'
import { ModalFooter } from '../dialog/ModalFooter'

export type SheetProps = DialogProps & { childContainerStyle?: StyleProp<ViewStyle> }

export function Sheet({ style, childContainerStyle, ...dialog }: SheetProps) {
  const styles = useStyles()
  // An empty title becomes undefined, so neither the window nor the region is given an empty name.
  const label = dialog.title || undefined

  // The safe edges are split: the window is given the top one and the container the bottom one.
  return (
    <DialogWindow {...dialog} component="Sheet" label={label} safeEdges={['top']} layerStyle={styles.layer}>
      <SafeAreaView edges={['bottom']} role="region" aria-label={label} style={[styles.container, style]}>
        <DialogHeader {...dialog} titleSize="lg" />
        <DialogBody {...dialog} style={childContainerStyle} />
        <ModalFooter {...dialog} />
      </SafeAreaView>
    </DialogWindow>
  )
}

/**
 * `flex-end` moves the container down to the bottom edge, and `overflow` clips its content to the
 * rounded top corners.
 */
const useStyles = createUseStyles(({ borders, colors, shadows, zIndex }) => ({
  layer: { justifyContent: 'flex-end' },
  container: {
    ...shadows.lg,
    width: '100%',
    maxHeight: '100%',
    borderWidth: borders.width.none,
    borderTopLeftRadius: borders.radius.xxl,
    borderTopRightRadius: borders.radius.xxl,
    backgroundColor: colors.surface.primary,
    overflow: 'hidden',
    zIndex: zIndex.modal,
  },
}))
