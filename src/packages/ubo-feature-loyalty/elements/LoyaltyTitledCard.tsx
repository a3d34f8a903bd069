/*
 * Frames content in a titled card that can optionally be folded by pressing its header. The open
 * state lives in the card and starts as open. A card that isn't collapsible has a plain header,
 * without a button role or a chevron, and shows its body whatever that state holds.
 */
import { useState } from 'react'
import { Pressable, View, type ViewProps } from 'react-native'
import { system } from '#/platform/system'
import { createUseLoyaltyStyles } from '../theme/createUseLoyaltyStyles'
import { Chevron } from './Chevron'
import { LoyaltyHeading } from './LoyaltyText'

type Props = ViewProps & { title: string; collapsible?: boolean }

export function LoyaltyTitledCard({ title, collapsible = false, children, style, ...frame }: Props) {
  const styles = useStyles()
  const [expanded, setExpanded] = useState(true)
  const heading = <LoyaltyHeading style={styles.title}>{title}</LoyaltyHeading>

  // The caller's `style` comes last, so it can override the frame's margins and radius. Folding
  // the card unmounts `children`, so any state they hold is lost and they start afresh when it
  // opens.
  return (
    <View {...frame} style={[styles.frame, style]}>
      {collapsible ? (
        <Pressable
          role="button"
          aria-expanded={expanded}
          onPress={() => setExpanded(!expanded)}
          style={styles.header}
        >
          {heading}
          <Chevron expanded={expanded} />
        </Pressable>
      ) : (
        <View style={styles.header}>{heading}</View>
      )}
      {(expanded || !collapsible) && (
        <View style={[styles.body, collapsible ? styles.ruled : styles.flush]}>{children}</View>
      )}
    </View>
  )
}

/**
 * `ruled` draws a line between the header and the body of a collapsible card. `flush` removes the
 * body's top padding instead, and it beats `padding` because the specific side takes precedence.
 */
const useStyles = createUseLoyaltyStyles(({ colors, dimensions: { radius, spacing } }) => ({
  frame: {
    backgroundColor: 'white',
    borderRadius: radius.medium,
    boxShadow: '2px 0 5px rgba(137, 137, 137, 0.25)',
    marginBottom: spacing.medium,
    marginHorizontal: 8,
    ...(system.os === 'android' && { elevation: 5, overflow: 'hidden' }),
  },
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    minHeight: 48,
    paddingLeft: spacing.large,
    paddingRight: spacing.extraLarge,
  },
  title: { flex: 1 },
  body: { padding: spacing.medium },
  ruled: { borderTopColor: colors.gray.background, borderTopWidth: 0.5 },
  flush: { paddingTop: 0 },
}))
