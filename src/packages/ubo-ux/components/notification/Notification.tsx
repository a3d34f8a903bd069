/*
 * Shows a coloured message box with an icon, an optional label and text, and a close button when
 * `onClose` is given. The `type` selects the icon and, through `paletteOf`, the colours of icon,
 * text, border and background. Label and text are also handed to `SpokenMessage`. Pressing close
 * only calls `onClose`; the box keeps no state, so the parent has to remove it.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTranslation } from '../../runtime/translation'
import { useTheme } from '../../runtime/useTheme'
import type { Theme } from '../../theme/theme'
import { ButtonIcon } from '../button/ButtonIcon'
import { Icon, type IconName } from '../icon/Icon'

export type NotificationType = 'info' | 'positive' | 'warning' | 'negative' | 'neutral'

type Props = {
  type: NotificationType
  label?: string
  text?: string
  onClose?: () => void
  trackingId?: string
  style?: StyleProp<ViewStyle>
}

const ICON_SIZE = 20

/**
 * The record type makes a new `NotificationType` a compile error until it has an icon here.
 */
const ICONS: Record<NotificationType, IconName> = {
  info: 'info',
  positive: 'check',
  warning: 'warning',
  negative: 'emergency-home',
  neutral: 'info',
}

/**
 * Types other than `neutral` are themselves keys of the content, surface and border colours. For
 * `neutral` the border takes the surface colour, so it blends in while its width still counts, and
 * the box measures the same as the others.
 */
function paletteOf({ content, surface, border }: Theme['colors'], type: NotificationType) {
  return type === 'neutral'
    ? { content: content.primary, surface: surface.secondary, border: surface.secondary }
    : { content: content[type], surface: surface[type], border: border[type] }
}

export function Notification({ type, label, text, onClose, trackingId = 'notification', style }: Props) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const styles = useStyles(type)

  return (
    <View testID="rootView" role="alert" style={[styles.container, style]}>
      <SpokenMessage texts={[label, text]} />
      <Icon name={ICONS[type]} size={ICON_SIZE} color={paletteOf(colors, type).content} accessible={false} />
      <View style={styles.contentContainer}>
        {!!label && <Text style={styles.label}>{label}</Text>}
        {!!text && <Text style={styles.text}>{text}</Text>}
      </View>
      {onClose && (
        <ButtonIcon
          trackingId={`${trackingId}.close`}
          type="tertiary"
          size="xsmall"
          icon="close"
          accessibilityLabel={t('close')}
          onPress={onClose}
          style={styles.close}
        />
      )}
    </View>
  )
}

/**
 * The close button's negative margins draw it `size[100]` into the container's `size[200]` padding
 * at the top and right, so it sits nearer the corner than the text does.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }, type: NotificationType) => {
  // Worked out here and again in the component, because `Icon` takes its colour as a prop and not
  // from these styles.
  const palette = paletteOf(colors, type)
  return {
    container: {
      flexDirection: 'row',
      alignItems: 'flex-start',
      padding: size[200],
      borderRadius: borders.radius.sm,
      borderWidth: borders.width.thin,
      borderColor: palette.border,
      backgroundColor: palette.surface,
    },
    contentContainer: { flex: 1, paddingLeft: size[100] },
    label: { ...text.body.md.demi, color: palette.content },
    text: { ...text.body.md.book, color: palette.content },
    close: { marginTop: -size[100], marginRight: -size[100] },
  }
})
