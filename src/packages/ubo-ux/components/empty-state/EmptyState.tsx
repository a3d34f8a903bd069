/*
 * Draws a centred column with an icon, a heading, a line of content and a button. The icon and the
 * button appear only when their props object is given, and even an empty `buttonProps` object
 * shows the button. The two texts are rendered whether or not they have a string.
 */
import type { ComponentProps } from 'react'
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { Button, type ButtonProps } from '../button/Button'
import { Icon } from '../icon/Icon'

export type EmptyStateProps = {
  trackingId: string
  iconProps?: ComponentProps<typeof Icon>
  heading?: string
  content?: string
  buttonProps?: Partial<ButtonProps>
}

const ICON_SIZE = 40

export function EmptyState({ trackingId, iconProps, heading, content, buttonProps }: EmptyStateProps) {
  const styles = useStyles()

  // Caller props are spread after the defaults, so a `style` given for the icon or button replaces
  // the margin set here instead of adding to it. `accessible={false}` follows the spread, so no
  // caller can override it.
  return (
    <View style={styles.container}>
      {iconProps && <Icon size={ICON_SIZE} style={styles.icon} {...iconProps} accessible={false} />}
      <Text style={styles.heading}>{heading}</Text>
      <Text style={styles.content}>{content}</Text>
      {buttonProps && (
        <Button
          trackingId={`${trackingId}.action`}
          type="primary"
          size="small"
          style={styles.button}
          {...buttonProps}
        />
      )}
    </View>
  )
}

const useStyles = createUseStyles(({ colors, size, text }) => ({
  container: { alignItems: 'center', justifyContent: 'center' },
  icon: { marginBottom: size[400] },
  heading: { ...text.label.lg.demi, marginBottom: size[200], textAlign: 'center' },
  content: { ...text.body.md.book, color: colors.content.secondary, textAlign: 'center' },
  button: { marginTop: size[400] },
}))
