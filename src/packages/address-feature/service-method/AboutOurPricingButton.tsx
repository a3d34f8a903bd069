/*
 * Shows the pricing button and, after a press, the pricing modal until it asks to be closed.
 */
import { Suspense, useState } from 'react'
import { Button } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { AboutOurPricingModal } from './AboutOurPricingModal'

export function AboutOurPricingButton() {
  const { t } = useTranslation('home')
  const [showModal, setShowModal] = useState(false)

  // The button sits outside the `Suspense` boundary, so it stays on screen if the modal suspends
  // while loading; the boundary has no fallback and shows nothing meanwhile.
  return (
    <>
      <Button
        trackingId="about_pricing-view"
        testID="pricing-button"
        type="secondary"
        size="large"
        align="left"
        iconLeft="info"
        label={t('AboutOurPricing', { defaultValue: 'About Our Pricing' })}
        onPress={() => setShowModal(true)}
      />
      <Suspense>{showModal && <AboutOurPricingModal onClose={() => setShowModal(false)} />}</Suspense>
    </>
  )
}
