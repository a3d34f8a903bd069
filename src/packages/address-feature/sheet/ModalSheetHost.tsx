/*
 * Draws the current scene of the modal sheet over the screen. The outer component draws nothing
 * until the sheet state says so, then measures its safe area and reports the layout back to that
 * state. The dialog reads the layout from there, picks a sheet or a modal by breakpoint and puts
 * the scene's content in it.
 */
import { type ComponentType, type PropsWithChildren, Suspense } from 'react'
import { StyleSheet, View } from 'react-native'
import { Modal, ProgressCircle, Sheet, useBreakpoints } from '#/packages/ubo-ux'
import { SafeAreaView } from '#/platform/safe-area'
import { type ModalContent, useModalSheet } from '../contexts/ModalSheetContext'

export type ModalSheetHostProps = {
  /** The host's error boundary, which each scene is drawn in. */
  SceneBoundary: ComponentType<PropsWithChildren>
}

export function ModalSheetHost({ SceneBoundary }: ModalSheetHostProps) {
  const { modalContent, displayModalSheetComponent, onSafeAreaLayoutChange } = useModalSheet()
  // The flag already implies content; testing `modalContent` as well narrows its type for the
  // `scene` prop.
  if (!displayModalSheetComponent || !modalContent) return null

  return (
    <SafeAreaView
      style={styles.screen}
      onLayout={(event) => onSafeAreaLayoutChange(event.nativeEvent.layout)}
    >
      <SceneDialog scene={modalContent} SceneBoundary={SceneBoundary} />
    </SafeAreaView>
  )
}

/** A bottom sheet on a phone, a dialog on anything wider. */
function SceneDialog({ scene, SceneBoundary }: ModalSheetHostProps & { scene: ModalContent }) {
  const { currentScene, trackingId, displayCloseButton, close, back, safeAreaLayout } = useModalSheet()
  const { isMobile } = useBreakpoints()
  const { content: Content, sheetDisplaySettings, modalDisplaySettings } = scene
  // A scene without `sheetDisplaySettings`, such as `ConfirmOrderDetails`, fits its content
  // instead.
  const fillsScreen = isMobile && sheetDisplaySettings?.contentFill === 'FillToScreen'
  // Inside a scroll view a fixed height would cut off what should scroll.
  const fullHeight = scene.scrollingDisabled ? styles.fullHeight : styles.atLeastFullHeight

  // An undefined `onClose` or `onBack` means that the dialog gets no such action.
  const dialog = {
    trackingId,
    testID: 'address-search-modal-sheet',
    title: scene.title,
    footerType: 'none',
    onClose: displayCloseButton ? close : undefined,
    onBack: back,
    hasScroll: !scene.scrollingDisabled,
  } as const

  // The full height waits for a measured safe area; until `onLayout` has reported one, the body
  // keeps its natural size. The key remounts the boundary with each new scene, so an error caught
  // in one does not stay up over the next.
  const body = (
    <View style={fillsScreen && !!safeAreaLayout?.height && fullHeight}>
      {/* A scene that waits for its texts must not blank the screen behind the sheet. */}
      <Suspense fallback={<ProgressCircle style={styles.waiting} />}>
        <SceneBoundary key={currentScene}>
          <Content />
        </SceneBoundary>
      </Suspense>
    </View>
  )

  return isMobile ? (
    <Sheet
      {...dialog}
      style={fillsScreen ? styles.tallSheet : styles.fittedSheet}
      childContainerStyle={fillsScreen && styles.grown}
    >
      {body}
    </Sheet>
  ) : (
    <Modal
      {...dialog}
      align={modalDisplaySettings?.align}
      style={modalDisplaySettings?.size === 'fitToContent' ? styles.fittedModal : styles.modal}
    >
      {body}
    </Modal>
  )
}

/**
 * `box-none` lets touches beside the dialog reach the screen behind this full-size layer.
 */
const styles = StyleSheet.create({
  screen: { position: 'absolute', width: '100%', height: '100%', pointerEvents: 'box-none' },
  tallSheet: { height: '94%', width: '100%' },
  fittedSheet: { width: '100%', alignSelf: 'flex-end', justifyContent: 'flex-end', minHeight: 'auto' },
  fittedModal: { height: 'auto', width: 'auto', maxWidth: '100%', maxHeight: '100%' },
  modal: { height: 'auto', maxHeight: '94%' },
  grown: { flex: 1 },
  waiting: { padding: 48 },
  atLeastFullHeight: { flexGrow: 1 },
  fullHeight: { height: '100%' },
})
