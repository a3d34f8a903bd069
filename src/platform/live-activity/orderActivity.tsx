/*
 * Draws an order's progress for the lock screen and the Dynamic Island with SwiftUI components.
 * One summary serves both the banner and the expanded view, and one emblem both small views.
 * Everything shown comes in through the props, ready to print.
 */
import { HStack, Image, ProgressView, Spacer, Text, VStack } from '@expo/ui/swift-ui'
import { font, padding, tint } from '@expo/ui/swift-ui/modifiers'
import { createLiveActivity, type LiveActivityLayout } from 'expo-widgets'

/** Also what the backend's pushes must carry. */
export type OrderActivityProps = { headline: string; storeName: string; progress: number; readyBy: string }

// The widget extension runs this function's text by itself, so it can use nothing from outside its body.
function layout({ headline, storeName, progress, readyBy }: OrderActivityProps): LiveActivityLayout {
  'widget'
  // Written out because a theme import would be out of reach here; a test compares it with the
  // theme.
  const brand = '#E21836'
  const emblem = <Image systemName="flame.fill" color={brand} />
  const summary = (
    <VStack alignment="leading" spacing={8} modifiers={[padding({ all: 16 })]}>
      <HStack spacing={8}>
        {emblem}
        <Text modifiers={[font({ size: 14 })]}>{`Vantaro's ${storeName}`}</Text>
        <Spacer />
        <Text modifiers={[font({ size: 14, weight: 'semibold' })]}>{readyBy}</Text>
      </HStack>
      <Text modifiers={[font({ size: 20, weight: 'bold' })]}>{headline}</Text>
      <ProgressView value={progress} modifiers={[tint(brand)]} />
    </VStack>
  )

  return {
    banner: summary,
    expandedBottom: summary,
    compactLeading: emblem,
    compactTrailing: <Text>{readyBy || `${Math.round(progress * 100)}%`}</Text>,
    minimal: emblem,
  }
}

export const orderActivity = createLiveActivity('OrderActivity', layout)
