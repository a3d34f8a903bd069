/*
 * Shows the crust upsell over the whole screen, with a picture or the crust's name, a cross, and
 * buttons for yes and no. The modal is visible for as long as it is mounted, so handleYes and
 * handleNo must lead the parent to remove it. Taps on the dark overlay do nothing.
 */
import { Image } from 'expo-image'
import { useTranslation } from 'react-i18next'
import { Modal, StyleSheet, View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { CloseButton } from '#/components/buttons/CloseButton'
import { StandardText } from '#/components/text/StandardText'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { useOfferImageUrl, useReportUpsellShown, useYesLabel, type UpsellViewProps } from './upsellViews'

export function CrustUpSellPopup({ upSellCrust, handleYes, handleNo }: UpsellViewProps) {
  const { t } = useTranslation('menu')
  const styles = useStyles()
  // Without a picture address, the name is written out in its place. With one, the name becomes
  // the picture's label, so screen readers get it either way.
  const imageUrl = useOfferImageUrl(upSellCrust.popupImage)
  const yesLabel = useYesLabel(upSellCrust)
  useReportUpsellShown()

  // Android's back button arrives as onRequestClose and counts as a no, like the cross. The
  // picture comes first among the children because it fills the panel: placed later, it would
  // cover the cross and the buttons.
  return (
    <Modal
      testID="crust-up-sell-popup-modal"
      aria-label={upSellCrust.name}
      transparent
      animationType="fade"
      statusBarTranslucent
      onRequestClose={handleNo}
    >
      <View testID="crust-up-sell-popup-overlay" style={styles.overlay}>
        <View style={styles.panel}>
          {imageUrl ? (
            <Image
              source={imageUrl}
              accessible
              accessibilityLabel={upSellCrust.name}
              contentFit="contain"
              style={styles.picture}
            />
          ) : (
            <StandardText text={upSellCrust.name} fontSize="28" weight="bold" style={styles.name} />
          )}
          <CloseButton
            label={t('Dismiss offer', 'Dismiss offer')}
            icon="crossCloseDark"
            size={34}
            onPress={handleNo}
            style={styles.close}
          />
          <View style={styles.buttons}>
            <ActionButton testID="crust-up-sell-popup-upgrade-button" text={yesLabel} onPress={handleYes} />
            <ActionButton
              testID="crust-up-sell-popup-no-thanks-button"
              text={t('Premium Crust Upsell - No')}
              onPress={handleNo}
              containerStyle={styles.noButton}
            />
          </View>
        </View>
      </View>
    </Modal>
  )
}

/**
 * The panel is 1.9 times as high as it is wide: on a screen 400 wide it measures 360 by 684. The
 * maximum height of 94% holds it within short screens, and the maximum width of 420 within wide
 * ones. The buttons are anchored to its bottom edge, over the picture.
 */
const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  overlay: { alignItems: 'center', backgroundColor: 'rgba(0, 0, 0, 0.8)', flex: 1, justifyContent: 'center' },
  panel: { aspectRatio: 1 / 1.9, justifyContent: 'center', maxHeight: '94%', maxWidth: 420, width: '90%' },
  picture: { ...StyleSheet.absoluteFill, borderRadius: 15 },
  name: { color: colours.white, textAlign: 'center' },
  close: { position: 'absolute', right: 2, top: 2 },
  buttons: { bottom: 18, gap: spacing.medium, left: 18, position: 'absolute', right: 18 },
  noButton: { backgroundColor: colours.inactiveColor },
}))
