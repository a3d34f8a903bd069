import { useState, type ReactNode, type Ref } from 'react'
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native'
import { useReporting, type ReportData, type ReportedComponent } from './reporting'

export type InteractionState = { pressed: boolean; hovered: boolean; focused: boolean }

type OwnedProps = 'style' | 'children' | 'onPress' | 'onHoverIn' | 'onHoverOut' | 'onFocus' | 'onBlur'

type Props = Omit<PressableProps, OwnedProps> & {
  trackingId: string
  component: ReportedComponent
  metadata?: ReportData['metadata']
  onPress?: () => void
  style?: StyleProp<ViewStyle> | ((state: InteractionState) => StyleProp<ViewStyle>)
  children?: ReactNode | ((state: InteractionState) => ReactNode)
  ref?: Ref<View>
}

/** The pressable area of every kit control: it reports each press under its tracking id. */
export function ReportingPressable({
  trackingId,
  component,
  metadata,
  onPress,
  style,
  children,
  ...pressable
}: Props) {
  const { trackEvent } = useReporting()
  // Phones tell a pressable only whether it is pressed, though they too can have a pointer or a keyboard.
  const [hovered, setHovered] = useState(false)
  const [focused, setFocused] = useState(false)

  const reportPress = () => {
    trackEvent('ui_press', { trackingId, component, ...(metadata && { metadata }) })
    onPress?.()
  }

  return (
    <Pressable
      {...pressable}
      onPress={reportPress}
      onHoverIn={() => setHovered(true)}
      onHoverOut={() => setHovered(false)}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={typeof style === 'function' ? ({ pressed }) => style({ pressed, hovered, focused }) : style}
    >
      {typeof children === 'function' ? ({ pressed }) => children({ pressed, hovered, focused }) : children}
    </Pressable>
  )
}
