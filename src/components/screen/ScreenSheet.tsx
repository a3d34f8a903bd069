/*
 * Builds a bottom sheet on top of `Screen`: a blurred layer covers the screen, a pressable one
 * catches taps beside the sheet, and the content sits at the bottom edge. The remaining screen
 * props pass straight through, so focus, back button and reporting work as on a full screen.
 */
import { BlurView } from 'expo-blur'
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { SafeAreaView, useSafeAreaInsets } from '#/platform/safe-area'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { Screen, type ScreenProps } from './Screen'

type Props = ScreenProps & { onBackgroundPress?: () => void; containerStyles?: StyleProp<ViewStyle> }

/** A screen that shows its content as a bottom sheet over whatever lies behind it. */
export function ScreenSheet({
  children,
  onBackgroundPress,
  containerStyles,
  safeArea = false,
  statusBarStyle = 'light-content',
  ...screen
}: Props) {
  // The inset goes into the sheet's own padding, which is why `safeArea` is off by default: the
  // white then reaches the bottom edge while the content stays above the inset. With `safeArea`
  // on, the screen's own area handles insets as well.
  const styles = useStyles({ bottomInset: useSafeAreaInsets().bottom })

  return (
    <Screen {...screen} safeArea={safeArea} statusBarStyle={statusBarStyle}>
      <SafeAreaView edges={['top']} style={styles.safeAreaView}>
        <Pressable
          testID="screenSheet.background-container"
          accessible={false}
          tabIndex={-1}
          onPress={() => onBackgroundPress?.()}
          style={StyleSheet.absoluteFill}
        />
        <View style={[styles.container, containerStyles]}>{children}</View>
      </SafeAreaView>
      <BlurView tint="dark" intensity={40} style={StyleSheet.absoluteFill} />
    </Screen>
  )
}

/**
 * The blur comes later in the tree and would cover the sheet without the higher `zIndex`. The
 * automatic top margin pushes a short sheet down, and `flexShrink` keeps a tall one from growing
 * past the top inset.
 */
const useStyles = createUseThemedStyles(({ colours, spacing }, { bottomInset }: { bottomInset: number }) => ({
  safeAreaView: { flex: 1, zIndex: 2 },
  container: {
    alignItems: 'center',
    backgroundColor: colours.white,
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    flexShrink: 1,
    marginTop: 'auto',
    padding: spacing.extraExtraLarge,
    paddingBottom: spacing.extraExtraLarge + bottomInset,
    zIndex: 2,
  },
}))
