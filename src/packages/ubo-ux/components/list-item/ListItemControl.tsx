/*
 * Draws the part at the end of a row that matches `control`, or nothing if there is none. Only the
 * two action controls receive `onPress`; the others merely show a state, and `ListItem` handles
 * the press for the whole row.
 */
import { partId } from '../../runtime/partId'
import { useTheme } from '../../runtime/useTheme'
import { Button } from '../button/Button'
import { ButtonIcon } from '../button/ButtonIcon'
import type { ButtonType } from '../button/buttonVariants'
import { Icon, type IconName } from '../icon/Icon'
import { Checkbox } from '../selection-control/Checkbox'
import { Radio } from '../selection-control/Radio'

export type ListItemControlProps = {
  trackingId: string
  control?: 'navigation' | 'checkbox' | 'radio' | 'action' | 'actionIcon'
  /**
   * Serves both `navigation` and `actionIcon`, so an icon button without one shows the chevron
   * too.
   */
  icon?: IconName
  checked?: boolean
  actionLabel?: string
  actionType?: ButtonType
  actionAccessibilityLabel?: string
  disabled?: boolean
  onPress?: () => void
  testID?: string
}

export function ListItemControl({
  trackingId,
  control,
  icon = 'chevron-right',
  checked,
  actionLabel,
  actionType = 'secondary',
  actionAccessibilityLabel,
  disabled,
  onPress,
  testID,
}: ListItemControlProps) {
  const { colors, size } = useTheme()
  // Shared by both button forms. A row tracked as "store" reports its button as "store.action".
  const action = { trackingId: `${trackingId}.action`, onPress, disabled }

  switch (control) {
    case 'navigation':
      return (
        <Icon
          name={icon}
          size={size[600]}
          color={colors.content[disabled ? 'disabled' : 'secondary']}
          accessible={false}
        />
      )
    // No handler is passed, since the surrounding row takes the press. A missing `checked` gives
    // "unselected".
    case 'checkbox':
      return (
        <Checkbox
          trackingId={`${trackingId}.action-checkbox`}
          state={checked ? 'selected' : 'unselected'}
          disabled={disabled}
        />
      )
    case 'radio':
      return <Radio trackingId={`${trackingId}.action-radio`} checked={checked} disabled={disabled} />
    case 'action':
      return <Button {...action} label={actionLabel} type={actionType} size="small" />
    // An icon has no visible text, so its spoken name comes from `actionAccessibilityLabel`.
    case 'actionIcon':
      return (
        <ButtonIcon
          {...action}
          icon={icon}
          type="tertiary"
          size="xsmall"
          accessibilityLabel={actionAccessibilityLabel}
          testID={partId(testID, 'action-icon')}
        />
      )
    case undefined:
      return null
  }
}
