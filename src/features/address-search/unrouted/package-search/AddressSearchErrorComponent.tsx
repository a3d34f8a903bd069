/*
 * Shows a failed address search as an alert: an optional hint about the pin, then the error with
 * its icon, then up to two buttons. While isLoading is set, a spinner takes the place of all of
 * it. The outer component splits its props among the three parts.
 */
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { ClearButton } from '#/components/buttons/ClearButton'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import type { SvgIconName } from '#/components/icons/svgIcons'
import { Spinner } from '#/components/notices/Spinner'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { ButtonsContainer, type ButtonPair } from './ButtonsContainer'

type Title = { title: string; message: string; icon: SvgIconName; errorContainerStyle?: StyleProp<ViewStyle> }
/**
 * The close button belongs to the hint: without an adjustPinMessage it is not shown, even if it is
 * given.
 */
type PinHint = { adjustPinMessage?: string; closeButton?: { onPress: () => void } }
type Props = Title & PinHint & ButtonPair & { isLoading?: boolean; style?: StyleProp<ViewStyle> }

export function AddressSearchErrorComponent(props: Props) {
  // What is left in title after the split is the title, message, icon and errorContainerStyle,
  // just what ErrorTitleContainer takes.
  const { isLoading, style, adjustPinMessage, closeButton, leftButton, rightButton, ...title } = props
  // The spinner does not get the style, which applies to the alert alone.
  if (isLoading) return <Spinner testID="delivery-address-results.loading" />

  // Boolean() matters for an empty message: the bare string would otherwise become a child of the
  // View, and React Native accepts text only inside Text.
  return (
    <View role="alert" style={style}>
      {Boolean(adjustPinMessage) && (
        <AdjustPinMessageContainer adjustPinMessage={adjustPinMessage} closeButton={closeButton} />
      )}
      <ErrorTitleContainer {...title} />
      <ButtonsContainer leftButton={leftButton} rightButton={rightButton} />
    </View>
  )
}

/**
 * The text takes the free width, which pushes the close button to the end of the row, and a thin
 * line sets the hint off from the error below.
 */
function AdjustPinMessageContainer({ adjustPinMessage, closeButton }: PinHint) {
  const styles = useStyles()

  return (
    <View style={[styles.row, styles.separated]}>
      <Text style={[styles.wide, styles.message]}>{adjustPinMessage}</Text>
      {closeButton && <ClearButton testID="clearInputButton" onClick={closeButton.onPress} />}
    </View>
  )
}

/**
 * errorContainerStyle comes last in the style list, so a caller can override the row's own layout
 * and padding.
 */
function ErrorTitleContainer({ title, message, icon, errorContainerStyle }: Title) {
  const styles = useStyles()

  return (
    <View style={[styles.row, styles.padded, errorContainerStyle]}>
      <StaticSvgIcon name={icon} width={40} height={40} isUnstyled />
      <View style={styles.wide}>
        <Text testID="delivery-address-results-error-title-container.title" style={styles.title}>
          {title}
        </Text>
        <Text testID="delivery-address-results-error-title-container.subtitle" style={styles.message}>
          {message}
        </Text>
      </View>
    </View>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.large },
  padded: { paddingVertical: spacing.large },
  separated: {
    borderBottomColor: colours.searchResultsBorder,
    borderBottomWidth: StyleSheet.hairlineWidth,
    paddingBottom: spacing.small,
  },
  wide: { flex: 1 },
  title: { ...textStyle(fontSizes.cardTitle, 'semibold').text, color: colours.black },
  message: { ...textStyle(fontSizes.bodyText).text, color: colours.darkGrey },
}))
