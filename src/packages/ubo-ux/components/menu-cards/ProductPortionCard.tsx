/*
 * Shows one portion of a product that is split into several, with a picture, a label and an action
 * button. Until the portion is `fulfilled`, a large pizza icon stands in the picture and the
 * button is primary; afterwards the icon goes and the button turns secondary. A small marker in
 * the picture's corner is rotated to point out which portion the card is for. Edit and action
 * presses report under separate suffixes of `trackingId`.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { useTranslation } from '../../runtime/translation'
import { useTheme } from '../../runtime/useTheme'
import { Button } from '../button/Button'
import { ButtonIcon } from '../button/ButtonIcon'
import { Icon } from '../icon/Icon'
import { CardPicture, type CardSize, type PictureSource } from './CardPicture'

type Props = PictureSource & {
  trackingId: string
  portionCount: number
  /**
   * Counts from zero, as it indexes the rotation list for `portionCount`.
   */
  portionIndex: number
  fulfilled?: boolean
  label: string
  size: CardSize
  /**
   * Spread before the card's own button props, so `disabled` passes through, but type and size
   * cannot be changed from here.
   */
  buttonProps: { label: string; onPress?: () => void; disabled?: boolean }
  /**
   * The edit button appears only when `onPress` is set; an empty object shows nothing.
   */
  editIconProps?: { onPress?: () => void }
  testID?: string
}

/** Clockwise degrees by portion count and index, so that the marker visits the portions in reading order. */
const MARKER_ROTATIONS: Partial<Record<number, number[]>> = { 2: [0, 180], 4: [0, 90, 270, 180] }

export function ProductPortionCard({
  trackingId,
  portionCount,
  portionIndex,
  fulfilled,
  label,
  size,
  buttonProps,
  editIconProps,
  testID,
  ...picture
}: Props) {
  const { t } = useTranslation()
  const theme = useTheme()
  // Portion index 2 of 4 reads the third entry, 270 degrees. A count without a list, or an index
  // beyond its list, falls back to 0 and leaves the marker upright.
  const styles = useStyles({ cardSize: size, rotation: MARKER_ROTATIONS[portionCount]?.[portionIndex] ?? 0 })

  return (
    <View testID={testID} style={styles.card}>
      <CardPicture {...picture} style={styles.picture}>
        {editIconProps?.onPress && (
          <ButtonIcon
            trackingId={`${trackingId}.edit`}
            testID={partId(testID, 'edit-icon')}
            icon="edit"
            type="overlay"
            size="small"
            accessibilityLabel={t('edit')}
            onPress={editIconProps.onPress}
            style={styles.edit}
          />
        )}
        {!fulfilled && (
          <Icon
            name="local-pizza"
            size={theme.size[1200]}
            color={theme.colors.content.tertiary}
            accessible={false}
          />
        )}
        <Icon
          name={portionCount === 2 ? 'half-half' : 'quattro'}
          size={theme.size[400]}
          color={theme.colors.content.brandAlt}
          accessible={false}
          style={styles.marker}
        />
      </CardPicture>
      <View style={styles.info}>
        <Text numberOfLines={1} testID={partId(testID, 'label')} style={styles.label}>
          {label}
        </Text>
        <Button
          {...buttonProps}
          trackingId={`${trackingId}.action`}
          testID={partId(testID, 'button')}
          type={fulfilled ? 'secondary' : 'primary'}
          size="small"
        />
      </View>
    </View>
  )
}

/**
 * The edit button and the marker are positioned absolutely, so they take no part in the layout and
 * the pizza icon stays centred in the picture. `space-between` keeps the info block at the bottom
 * when the card is taller than its content.
 */
const useStyles = createUseStyles(
  (
    { borders, colors, shadows, size, text },
    { cardSize, rotation }: { cardSize: CardSize; rotation: number },
  ) => ({
    card: {
      ...shadows.sm,
      height: '100%',
      justifyContent: 'space-between',
      borderRadius: borders.radius.sm,
      backgroundColor: colors.surface.primary,
    },
    picture: {
      height: cardSize === 'md' ? size[3600] : size[3200],
      padding: size[200],
      alignItems: 'center',
      justifyContent: 'center',
      borderTopLeftRadius: borders.radius.sm,
      borderTopRightRadius: borders.radius.sm,
    },
    edit: { position: 'absolute', top: size[200], right: size[200] },
    marker: {
      position: 'absolute',
      bottom: size[200],
      right: size[200],
      transform: [{ rotate: `${rotation}deg` }],
    },
    info: { padding: size[200], gap: size[200] },
    label: text.label.md.demi,
  }),
)
