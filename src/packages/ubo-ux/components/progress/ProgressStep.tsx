/*
 * Draws one stage of a progress row as a round marker with an optional label below it. A complete
 * stage gets a check on the fill of its type; any other gets a filled dot on the disabled colour
 * and a paler label. The icon is hidden from assistive technology.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTheme } from '../../runtime/useTheme'
import { Icon } from '../icon/Icon'
import { PROGRESS_FILLS, type ProgressType } from './progressFills'

type Props = { complete: boolean; type: ProgressType; label?: string }

export function ProgressStep({ complete, type, label }: Props) {
  const { colors, size } = useTheme()
  const styles = useStyles(type)

  return (
    <View style={styles.step}>
      <View style={[styles.container, complete ? styles.active : styles.inactive]}>
        <Icon
          name={complete ? 'check' : 'fiber-manual-record'}
          filled={!complete}
          size={size[400]}
          color={colors.content.primaryInverted}
          accessible={false}
        />
      </View>
      {!!label && (
        <View style={styles.labelContainer}>
          <Text style={[styles.label, !complete && styles.labelInactive]}>{label}</Text>
        </View>
      )}
    </View>
  )
}

/**
 * The label container starts level with the top of the marker, so the label's top margin is what
 * carries the text down past the circle. Being out of the flow, it also leaves the step as high as
 * the circle alone, which lets a row centre its bars on the markers.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }, type: ProgressType) => ({
  step: { alignItems: 'center' },
  container: {
    width: size[600],
    height: size[600],
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: borders.radius.full,
  },
  active: { backgroundColor: colors.fill[PROGRESS_FILLS[type]] },
  inactive: { backgroundColor: colors.content.disabled },
  // Out of the flow, so that a long label cannot widen its step.
  labelContainer: {
    position: 'absolute',
    top: 0,
    width: size[4500],
    alignItems: 'center',
    pointerEvents: 'none',
  },
  label: { ...text.label.xs.book, marginTop: size[700] },
  labelInactive: { color: colors.content.secondary },
}))
