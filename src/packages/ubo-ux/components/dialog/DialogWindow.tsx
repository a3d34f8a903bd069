import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { KeyboardAvoidingView, Modal, type StyleProp, type ViewStyle } from 'react-native'
import { page } from '#/platform/page'
import { type Edge, initialWindowMetrics, SafeAreaProvider, SafeAreaView } from '#/platform/safe-area'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useModalReporting } from '../../runtime/useModalReporting'
import { OverlayProvider } from '../portal/OverlayProvider'

const SCRIMS = {
  default: 'scrimDefault',
  subtle: 'scrimSubtle',
  subtler: 'scrimSubtler',
  subtlest: 'scrimSubtlest',
} as const

type ScrimType = keyof typeof SCRIMS

export type DialogWindowProps = {
  trackingId: string
  /** Only `false` hides the dialog, so mounting it is enough to show it. */
  visible?: boolean
  scrimType?: ScrimType
  /** Called for a press on the scrim and for Android's back button. */
  onBackgroundPress?: () => void
  testID?: string
}

type Props = DialogWindowProps & {
  component: 'Modal' | 'Sheet'
  label: string | undefined
  safeEdges: Edge[]
  layerStyle: StyleProp<ViewStyle>
  children: ReactNode
}

/** What `Modal` and `Sheet` stand in: a system window with a scrim and an overlay host of its own. */
export function DialogWindow({
  trackingId,
  visible,
  scrimType = 'default',
  onBackgroundPress,
  testID,
  component,
  label,
  safeEdges,
  layerStyle,
  children,
}: Props) {
  const styles = useStyles(scrimType)
  const { reportModalOpen, reportModalClose } = useModalReporting({ trackingId })

  const beginShowing = useEffectEvent(() => {
    reportModalOpen()
    const unlockScroll = page.lockScroll()
    return () => {
      unlockScroll()
      reportModalClose()
    }
  })
  useEffect(() => (visible === false ? undefined : beginShowing()), [visible])

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-modal
      aria-label={label}
      visible={visible !== false}
      onRequestClose={() => onBackgroundPress?.()}
    >
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <OverlayProvider>
          {/* The window reaches the screen's edges, so the system does not shrink it for the keyboard. */}
          <KeyboardAvoidingView behavior="padding" style={styles.window}>
            {/* Above the keyboard there is no home indicator to keep clear of, so the insets are measured anew. */}
            <SafeAreaProvider initialMetrics={initialWindowMetrics}>
              <SafeAreaView testID={testID} edges={safeEdges} style={[styles.overlay, layerStyle]}>
                <ReportingPressable
                  trackingId={`${trackingId}.press-backdrop`}
                  component={component}
                  accessible={false}
                  tabIndex={-1}
                  onPress={onBackgroundPress}
                  style={styles.backdrop}
                />
                {children}
              </SafeAreaView>
            </SafeAreaProvider>
          </KeyboardAvoidingView>
        </OverlayProvider>
      </SafeAreaProvider>
    </Modal>
  )
}

const useStyles = createUseStyles(({ colors, zIndex }, scrimType: ScrimType) => ({
  window: { flex: 1 },
  overlay: {
    flex: 1,
    alignItems: 'center',
    backgroundColor: colors.special[SCRIMS[scrimType]],
    zIndex: zIndex.overlay,
  },
  backdrop: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
}))
