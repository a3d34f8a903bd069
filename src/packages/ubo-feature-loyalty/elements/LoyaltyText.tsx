/*
 * Supplies the loyalty text styles: a base text, and a heading and an alert that build on it.
 * Styles stack from base to variant to the caller's own, so the later one wins.
 */
import { Text, type TextProps } from 'react-native'
import { createUseLoyaltyStyles } from '../theme/createUseLoyaltyStyles'

export function LoyaltyText({ style, ...text }: TextProps) {
  const styles = useStyles()
  return <Text {...text} style={[styles.text, style]} />
}

export function LoyaltyHeading({ style, ...text }: TextProps) {
  const styles = useStyles()
  // `role` stands before the spread, so a caller can replace it, while `style` is merged and never
  // dropped.
  return <LoyaltyText role="heading" {...text} style={[styles.heading, style]} />
}

export function LoyaltyErrorText({ style, ...text }: TextProps) {
  const styles = useStyles()
  return <LoyaltyText role="alert" {...text} style={[styles.error, style]} />
}

const useStyles = createUseLoyaltyStyles(({ colors, dimensions, fonts }) => ({
  text: { ...fonts.regular, color: colors.text.foreground },
  heading: { ...fonts.strong, color: 'black', fontSize: 22 },
  error: { ...fonts.strong, color: colors.error.foreground, padding: dimensions.spacing.medium },
}))
