/*
 * Fills a row with an optional icon, the texts, a badge and the control, plus a bar that marks the
 * active row. It returns a fragment, so the parent must supply the horizontal layout and the area
 * that the bar is positioned against. The props it doesn't use itself go on to both the texts and
 * the control.
 */
import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTheme } from '../../runtime/useTheme'
import type { ContentColor } from '../../theme/colors'
import { Badge, type BadgeColor } from '../badge/Badge'
import { Icon, type IconName } from '../icon/Icon'
import { ListItemControl, type ListItemControlProps } from './ListItemControl'
import { ListItemTexts, type ListItemTextsProps } from './ListItemTexts'

export type ListItemContentProps = ListItemTextsProps &
  ListItemControlProps & {
    media?: IconName
    /**
     * Ignored while the row is disabled, when the icon takes the disabled colour.
     */
    mediaColor?: ContentColor
    mediaFilled?: boolean
    badgeLabel?: string
    badgeColor?: BadgeColor
    hasDivider?: boolean
    active?: boolean
  }

export function ListItemContent({
  media,
  mediaColor = 'primary',
  mediaFilled,
  badgeLabel,
  badgeColor = 'grey',
  hasDivider,
  active,
  ...row
}: ListItemContentProps) {
  const { colors, size } = useTheme()
  // The styles depend on the control because it decides the padding on the right.
  const styles = useStyles({ hasDivider, control: row.control })

  // The icon is hidden from assistive technology and stands outside `inner`, which carries the
  // divider. The line therefore starts after the icon and its margin.
  return (
    <>
      {media && (
        <Icon
          name={media}
          size={size[600]}
          color={colors.content[row.disabled ? 'disabled' : mediaColor]}
          filled={mediaFilled}
          style={styles.media}
          accessible={false}
        />
      )}
      <View style={styles.inner}>
        <ListItemTexts {...row} />
        {!!badgeLabel && (
          <View style={styles.badgeColumn}>
            <Badge label={badgeLabel} color={badgeColor} size="sm" numberOfLines={1} style={styles.badge} />
          </View>
        )}
        <ListItemControl {...row} />
      </View>
      {active && <View style={styles.activeBar} />}
    </>
  )
}

/**
 * `badgeColumn` takes a flexible share of the width and the badge sits at its right end;
 * `maxWidth` keeps a long label inside that column. `activeBar` is positioned absolutely, so
 * turning it on doesn't move the content.
 */
const useStyles = createUseStyles(
  (
    { borders, colors, size },
    { hasDivider, control }: Pick<ListItemContentProps, 'hasDivider' | 'control'>,
  ) => ({
    media: { marginRight: size[400] },
    inner: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: size[1600],
      // Checkboxes and radios bring padding of their own.
      paddingRight: control === 'checkbox' || control === 'radio' ? size[100] : size[400],
      borderBottomWidth: hasDivider ? borders.width.thin : borders.width.none,
      borderBottomColor: colors.border.secondary,
    },
    badgeColumn: { flex: 1, marginRight: size[400] },
    badge: { alignSelf: 'flex-end', flexGrow: 0, maxWidth: '100%' },
    activeBar: {
      position: 'absolute',
      top: 0,
      right: 0,
      bottom: 0,
      width: borders.width.thicker,
      backgroundColor: colors.border.active,
    },
  }),
)
