/*
 * Draws a framed panel around its children, with an optional heading and optional back and close
 * buttons. A button appears only if its handler is passed. Both are positioned over the top
 * corners and take no space in the layout, so the title stays centred with or without them.
 */
import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { ButtonIcon, createUseStyles } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'

/**
 * An upper limit only: in a narrower parent the card takes the full width.
 */
export const CARD_MAX_WIDTH = 380

type Props = { title?: string; onBack?: () => void; onClose?: () => void; children?: ReactNode }

export function Card({ title, onBack, onClose, children }: Props) {
  // A card that appears in the middle of a search must not blank the scene while two labels load.
  const { t } = useTranslation('home', { useSuspense: false })
  const styles = useStyles()

  return (
    <View style={styles.frame}>
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      {onBack && (
        <ButtonIcon
          trackingId="address-back"
          type="tertiary"
          size="small"
          icon="arrow-back-ios-new"
          accessibilityLabel={t('back', 'Back')}
          onPress={onBack}
          style={[styles.corner, styles.back]}
        />
      )}
      {onClose && (
        <ButtonIcon
          trackingId="address-close"
          type="tertiary"
          size="small"
          icon="close"
          accessibilityLabel={t('close', 'Close')}
          onPress={onClose}
          style={[styles.corner, styles.close]}
        />
      )}
      {children}
    </View>
  )
}

/**
 * The corner buttons are rendered before the children, so their zIndex keeps them on top. The
 * hidden overflow cuts the children off at the rounded corners.
 */
const useStyles = createUseStyles(({ borders, colors, shadows, size, text }) => ({
  frame: {
    ...shadows.sm,
    alignSelf: 'center',
    flexShrink: 1,
    width: '100%',
    maxWidth: CARD_MAX_WIDTH,
    borderRadius: borders.radius.xxl,
    backgroundColor: colors.surface.primary,
    overflow: 'hidden',
  },
  title: {
    ...text.label.xl.demi,
    color: colors.content.primary,
    textAlign: 'center',
    padding: size[400],
    borderBottomWidth: borders.width.thin,
    borderBottomColor: colors.border.secondary,
  },
  corner: { position: 'absolute', top: size[250], zIndex: 1 },
  back: { left: size[300] },
  close: { right: size[300] },
}))
