/*
 * Lays its children on a rounded, shadowed surface, with an optional close button in the top right
 * corner. The button is a sibling of the scroll view, so it stays in place while the children
 * move.
 */
import type { ReactNode } from 'react'
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTranslation } from '../../runtime/translation'
import { ButtonIcon } from '../button/ButtonIcon'

type Props = {
  trackingId: string
  children?: ReactNode
  hasScroll?: boolean
  onClose?: () => void
  style?: StyleProp<ViewStyle>
}

export function Card({ trackingId, children, hasScroll, onClose, style }: Props) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <View style={[styles.card, style]}>
      {onClose && (
        <ButtonIcon
          trackingId={`${trackingId}.close`}
          icon="close"
          size="xsmall"
          type="overlayAlpha"
          accessibilityLabel={t('close')}
          onPress={onClose}
          style={styles.close}
        />
      )}
      {hasScroll ? <ScrollView>{children}</ScrollView> : <View>{children}</View>}
    </View>
  )
}

/**
 * `alignSelf` keeps the card from stretching across a column parent. The button needs its `zIndex`
 * because the children are rendered after it and would otherwise cover it.
 */
const useStyles = createUseStyles(({ borders, colors, shadows, size }) => ({
  card: {
    ...shadows.sm,
    alignSelf: 'flex-start',
    overflow: 'hidden',
    borderRadius: borders.radius.lg,
    backgroundColor: colors.surface.primary,
  },
  close: { position: 'absolute', top: size[200], right: size[200], zIndex: 1 },
}))
