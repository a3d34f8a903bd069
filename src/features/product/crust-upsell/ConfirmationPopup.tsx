/*
 * Shows a short confirmation that rises above the bottom bar and goes away by itself. It mounts
 * unseen, one timeout shows it, and a second starts the leaving motion, which is given the
 * parent's onTimeOut.
 */
import { useState } from 'react'
import { Animated, View } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StandardText } from '#/components/text/StandardText'
import { useSafeAreaInsets } from '#/platform/safe-area'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { useRiseAndLeave } from './useRiseAndLeave'
import { useTimeout } from './useTimeout'

const ENTERS_MS = 500
/**
 * Both timeouts are set up in the first render, so the popup is in view for about 2000 ms, from
 * 500 to 2500, before it starts to leave.
 */
const LEAVES_MS = 2500
const ABOVE_BOTTOM_BAR = 80

type Props = { title: string; description: string; onTimeOut: () => void }

export function ConfirmationPopup({ title, description, onTimeOut }: Props) {
  const styles = useStyles({ bottomInset: useSafeAreaInsets().bottom })
  const [isShown, setIsShown] = useState(false)
  const { motion, leave } = useRiseAndLeave(100, isShown)

  useTimeout(() => setIsShown(true), ENTERS_MS)
  // The callback goes through leave and is not called here, as a parent that unmounts the popup at
  // once would cut the motion short.
  useTimeout(() => leave(onTimeOut), LEAVES_MS)

  // Must stay below the hooks: the timeouts have to run while nothing is drawn.
  if (!isShown) return null

  return (
    <Animated.View testID="confirmation-popup" role="status" style={[styles.popup, motion]}>
      <SpokenMessage texts={[title, description]} />
      <View style={styles.badge}>
        <StaticSvgIcon name="checkmark" width={28} height={28} isUnstyled />
      </View>
      <View style={styles.texts}>
        <StandardText text={title} fontSize="18" weight="semibold" />
        <StandardText text={description} fontSize="18" />
      </View>
    </Animated.View>
  )
}

/**
 * An inset of 34 puts the popup 114 above the bottom edge. With pointerEvents 'none', taps go
 * through to the screen beneath.
 */
const useStyles = createUseThemedStyles(({ colours, spacing }, { bottomInset }: { bottomInset: number }) => ({
  popup: {
    alignItems: 'center',
    backgroundColor: colours.softMintBackground,
    borderRadius: 12,
    bottom: bottomInset + ABOVE_BOTTOM_BAR,
    boxShadow: '0 0 5px rgba(0, 0, 0, 0.2)',
    flexDirection: 'row',
    gap: spacing.large,
    left: 10,
    padding: spacing.extraLarge,
    pointerEvents: 'none',
    position: 'absolute',
    right: 10,
  },
  badge: {
    alignItems: 'center',
    backgroundColor: colours.actionStandard,
    borderRadius: 18,
    height: 36,
    justifyContent: 'center',
    width: 36,
  },
  texts: { flex: 1 },
}))
