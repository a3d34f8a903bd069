/*
 * Shows the pricing explanation as translated Markdown in a scrolling modal; the confirm button
 * and the modal's own close both call `onClose`, and the parent decides when to unmount it.
 */
import { View } from 'react-native'
import { createUseStyles, Markdown, Modal } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'

export function AboutOurPricingModal({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation('basket')
  const styles = useStyles()

  return (
    <Modal
      trackingId="about_pricing-view-modal"
      title={t('AboutOurPricing', { defaultValue: 'About Our Pricing' })}
      onClose={onClose}
      hasScroll
      primaryButtonProps={{ type: 'primary', label: t('Got it'), onPress: onClose }}
      style={styles.modal}
    >
      <View style={styles.body}>
        <Markdown value={t('AboutOurPricingText')} />
      </View>
    </Modal>
  )
}

/**
 * The modal's height is capped, so a longer text depends on `hasScroll` to be readable in full.
 */
const useStyles = createUseStyles(({ size }) => ({
  modal: { maxHeight: 500 },
  body: { paddingHorizontal: size[400], paddingVertical: size[200] },
}))
