/*
 * Shows a boxed message with an optional icon, and nothing at all when the message is null,
 * undefined or empty.
 */
import { Text, View } from 'react-native'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'
import type { SvgIconName } from '../icons/svgIcons'
import { StatusMessageDefaultStyle, type StatusMessageStyle } from './statusMessageStyles'

type Props = { message?: string | null; icon?: SvgIconName; style?: StatusMessageStyle }

/**
 * A given `style` replaces the default as a whole and is not merged with it, so parts left out of
 * it are unstyled.
 */
export function StatusMessage({ message, icon, style = StatusMessageDefaultStyle }: Props) {
  if (!message) return null

  return (
    <View testID="status-message-container" style={style.messageContainer}>
      {icon && (
        <View testID="status-message-icon" style={style.iconContainer}>
          <StaticSvgIcon name={icon} width={16} height={16} fill={style.icon?.color} isUnstyled />
        </View>
      )}
      <Text testID="status-message-text" style={style.messageText}>
        {message}
      </Text>
    </View>
  )
}
