/*
 * Shows a voucher as a pressable card with a picture above a title, an optional subtitle and a
 * primary button. What remains of the props after destructuring is the picture source, passed on
 * to `CardPicture`. The card reports presses under `trackingId` and the button under `trackingId`
 * plus `.action`.
 */
import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { Button } from '../button/Button'
import { CardPicture, type CardSize, type PictureSource } from './CardPicture'

type Props = PictureSource & {
  trackingId: string
  title: string
  subTitle?: string
  size: CardSize
  onPress?: () => void
  /**
   * Spread onto the button before the card's own props, so tracking id, type, size and style stay
   * under the card's control.
   */
  buttonProps: { label: string; onPress?: () => void }
  style?: StyleProp<ViewStyle>
}

export function MenuVoucherCard({
  trackingId,
  title,
  subTitle,
  size,
  onPress,
  buttonProps,
  style,
  ...picture
}: Props) {
  const styles = useStyles(size)
  return (
    <ReportingPressable
      trackingId={trackingId}
      component="MenuVoucherCard"
      role="button"
      aria-label={title}
      onPress={onPress}
      style={[styles.card, style]}
    >
      <CardPicture {...picture} style={styles.picture} />
      <View style={styles.info}>
        <Text numberOfLines={3} style={styles.title}>
          {title}
        </Text>
        <View style={styles.subTitleRow}>
          {!!subTitle && <Text style={styles.subTitle}>{subTitle}</Text>}
        </View>
        <Button
          {...buttonProps}
          trackingId={`${trackingId}.action`}
          type="primary"
          size="small"
          style={styles.button}
        />
      </View>
    </ReportingPressable>
  )
}

/**
 * The card takes its container's full height and `info` fills what the picture leaves. The
 * button's automatic top margin then holds it at the bottom, whatever the length of the title or
 * whether there is a subtitle.
 */
const useStyles = createUseStyles(({ borders, colors, shadows, size, text }, cardSize: CardSize) => ({
  card: {
    ...shadows.sm,
    width: '100%',
    height: '100%',
    borderRadius: borders.radius.sm,
    backgroundColor: colors.surface.primary,
  },
  picture: {
    aspectRatio: 3 / 2,
    borderTopLeftRadius: borders.radius[cardSize],
    borderTopRightRadius: borders.radius[cardSize],
  },
  info: { flex: 1, padding: size[200] },
  title: text.label.md.demi,
  subTitleRow: { flexDirection: 'row', marginTop: size[100] },
  subTitle: { ...text.label.md.book, color: colors.content.secondary },
  button: { marginTop: 'auto' },
}))
