/*
 * Measures a picker's button on the screen once it opens and turns the result into a position for
 * the list or dialog. Measuring answers through a callback, so the position arrives in a later
 * render than the opening.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { useWindowDimensions, type View } from 'react-native'
import { calcDropdownStyles, fitUnderOrAbove, type Placement, type Rectangle } from './placement'

function measure(view: View, onMeasured: (rectangle: Rectangle) => void) {
  view.measureInWindow((left, top, width, height) => onMeasured({ left, top, width, height }))
}

/** Where the drop-down list goes; measured anew at each opening. */
export function useDropdownStyles(anchor: View | null, open: boolean): Placement | undefined {
  const window = useWindowDimensions()
  const [placement, setPlacement] = useState<Placement>()

  // An effect event reads the window size of the latest render without making it a dependency, so
  // a resize alone does not measure an open list again. A button of height 0 leaves the placement
  // as it was.
  const place = useEffectEvent((button: Rectangle) => {
    if (button.height !== 0) setPlacement(calcDropdownStyles(button, window))
  })
  useEffect(() => {
    if (anchor && open) measure(anchor, (button) => place(button))
  }, [anchor, open])

  return open ? placement : undefined
}

export function useDialogPosition(anchor: View | null, dialog: View | null, open: boolean) {
  const { height: windowHeight } = useWindowDimensions()
  const [position, setPosition] = useState({ top: 0, left: 0, width: 0 })

  // The dialog must be mounted before it can be placed, since its own height decides between under
  // and above. Until both measurements are in, the position stays at its last value, at first all
  // zeros.
  useEffect(() => {
    if (!anchor || !dialog || !open) return
    measure(anchor, (button) =>
      measure(dialog, ({ height }) => setPosition(fitUnderOrAbove(button, windowHeight, height))),
    )
  }, [anchor, dialog, open, windowHeight])

  return position
}
