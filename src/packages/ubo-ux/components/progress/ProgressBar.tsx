/*
 * Draws a horizontal bar filled to a percentage, with an optional message beneath it that also
 * serves as its accessible name. The type selects the fill colour and the size selects the height,
 * both looked up in the theme.
 */
import clamp from 'lodash/clamp'
import { useId } from 'react'
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { PROGRESS_FILLS, type ProgressType } from './progressFills'

/**
 * Steps of the theme's size scale, not pixels.
 */
const HEIGHTS = { sm: 150, md: 200, lg: 250 } as const

type Look = { type: ProgressType; size: keyof typeof HEIGHTS }

type Props = Partial<Look> & { percentage: number; message?: string; testID?: string }

/**
 * Only the drawn width is clamped to 0 to 100. A percentage of 150 fills the bar to 100% but is
 * still announced as 150.
 */
export function ProgressBar({ percentage, type = 'primary', size = 'md', message, testID }: Props) {
  const styles = useStyles({ type, size })
  // Links the bar to its message, so that a screen reader names the one by the other.
  const messageId = useId()

  return (
    <>
      <View
        testID={testID}
        accessible
        role="progressbar"
        aria-valuenow={percentage}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-labelledby={message ? messageId : undefined}
        style={styles.bar}
      >
        <View
          testID={partId(testID, 'fill')}
          style={[styles.fill, { width: `${clamp(percentage, 0, 100)}%` }]}
        />
      </View>
      {!!message && (
        <Text nativeID={messageId} style={styles.message}>
          {message}
        </Text>
      )}
    </>
  )
}

const useStyles = createUseStyles((theme, { type, size }: Look) => ({
  bar: {
    width: '100%',
    height: theme.size[HEIGHTS[size]],
    borderRadius: theme.borders.radius.full,
    backgroundColor: theme.colors.content.disabled,
    overflow: 'hidden',
  },
  fill: {
    height: '100%',
    borderRadius: theme.borders.radius.full,
    backgroundColor: theme.colors.fill[PROGRESS_FILLS[type]],
  },
  message: {
    ...theme.text.label.sm.book,
    marginTop: theme.size[150],
    color: theme.colors.content.secondary,
    textAlign: 'center',
  },
}))
