/*
 * Shows a heading, an optional message and a close button in a bubble with an arrow on top. The
 * bubble is visible from its first render and keeps that state itself; the caller only learns of
 * the closing through `onClose`. The colours, the offset and the arrow's place come from
 * `toolTipStyle`, with defaults filled in by `useStyles`.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { ActionButton } from '../buttons/ActionButton'
import { suffixedId } from '../testIds'

type ToolTipStyle = {
  /**
   * Distance from the top of the place where the component stands; a negative number moves the
   * bubble up.
   */
  positionOffsetTop?: number
  backgroundColor?: string
  textColor?: string
  buttonBackgroundColour?: string
  buttonTextColour?: string
  /**
   * Used as `alignItems` of the arrow's row, which is inset by 20 on both sides.
   */
  arrowPosition?: 'flex-start' | 'center' | 'flex-end'
}

type Props = {
  heading: string
  message?: string
  buttonLabel: string
  onClose?: () => void
  toolTipStyle?: ToolTipStyle
  testID?: string
}

/** A speech bubble that floats below the place where it stands, until it is closed. */
export function ToolTipNotification({ heading, message, buttonLabel, onClose, toolTipStyle, testID }: Props) {
  const styles = useStyles(toolTipStyle)
  // Nothing sets this back to true, so a closed bubble returns only when the component is mounted
  // anew, for example under another `key`.
  const [visible, setVisible] = useState(true)
  // The hooks have to stay above this return, because React needs the same hooks in the same order
  // on each render.
  if (!visible) return null

  const id = (part: string) => suffixedId(testID, `.tool-tip-notification.${part}`)

  // The caller is told first and the bubble hides afterwards, so an `onClose` that throws leaves
  // it on screen.
  function close() {
    onClose?.()
    setVisible(false)
  }

  // The outer view has only an absolutely placed child and so takes no height: the bubble lies
  // over the content that follows instead of pushing it down.
  return (
    <View testID={id('container')} role="dialog" aria-label={heading} style={styles.toolTipRelativePosition}>
      <View style={styles.toolTipWrapper}>
        <View style={styles.arrowContainer}>
          <View style={styles.arrow} />
        </View>
        <View style={styles.contentWrapper}>
          <View style={styles.message}>
            <Text testID={id('heading')} role="alert" style={styles.messageHeading}>
              {heading}
            </Text>
            {Boolean(message) && (
              <Text testID={id('message')} style={styles.messageText}>
                {message}
              </Text>
            )}
          </View>
          <View style={styles.closeButtonContainer}>
            <ActionButton
              testID={id('close-button')}
              text={buttonLabel}
              textFontWeight="bold"
              containerStyle={styles.closeButton}
              textStyle={styles.closeButtonText}
              onPress={close}
            />
          </View>
        </View>
      </View>
    </View>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes }, look: ToolTipStyle) => {
  const {
    positionOffsetTop = 0,
    backgroundColor = colours.actionBlue,
    textColor = colours.tooltipText,
  } = look
  const {
    buttonBackgroundColour = '#3395ff',
    buttonTextColour = colours.white,
    arrowPosition = 'center',
  } = look
  // The arrow is a box of no size whose borders form a triangle. `borderTopWidth: 0` overrides the
  // general width of 15, so it is 15 + 15 = 30 wide and 15 high, pointing up. Its row is only 12
  // high, so 3 of those 15 reach into the bubble and no gap shows between the two.
  return {
    toolTipRelativePosition: { position: 'relative', zIndex: 1000 },
    toolTipWrapper: { position: 'absolute', top: positionOffsetTop, width: '100%' },
    arrowContainer: { alignItems: arrowPosition, height: 12, marginHorizontal: 20 },
    arrow: {
      borderBottomColor: backgroundColor,
      borderLeftColor: 'transparent',
      borderRadius: 4,
      borderRightColor: 'transparent',
      borderTopWidth: 0,
      borderWidth: 15,
      height: 0,
      width: 0,
    },
    contentWrapper: {
      backgroundColor,
      borderRadius: 15,
      boxShadow: '0 1px 5px rgba(137, 137, 137, 0.26)',
      padding: 15,
    },
    message: { justifyContent: 'center', width: '100%' },
    messageHeading: {
      ...textStyle(fontSizes.cardTitle, 'bold').text,
      color: textColor,
      letterSpacing: -0.12,
      marginTop: 5,
      textAlign: 'left',
    },
    messageText: { ...textStyle(fontSizes.bodyText).text, color: textColor, paddingVertical: 8 },
    closeButtonContainer: { justifyContent: 'flex-end', marginTop: 5 },
    closeButton: { backgroundColor: buttonBackgroundColour },
    closeButtonText: { color: buttonTextColour },
  }
})
