/*
 * Shows a link that opens a popup with the pricing text. One local flag holds whether the popup is
 * visible: pressing the link sets it, and dismissing the popup or the deep link listener clears
 * it.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { LinkButton } from '#/components/buttons/LinkButton'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { useDeepLinkListener } from '#/services/routing/useDeepLinkListener'
import { colours } from '#/theme/colours'
import { PopupModal } from '../popup/PopupModal'
import { useBasketContainerStyles } from './useBasketContainerStyles'

export function AboutPricingButton({ testID }: { testID: string }) {
  const { t } = useTranslation('basket')
  const styles = useBasketContainerStyles()
  const [isOpen, setOpen] = useState(false)
  // The second argument is the text i18next falls back on when the key has no translation. The
  // same title labels the link and heads the popup, so the two cannot drift apart.
  const title = t('AboutOurPricing', 'About Our Pricing')
  const close = () => setOpen(false)

  // The popup would cover the screen that a link opens.
  useDeepLinkListener(close)

  return (
    <>
      <LinkButton
        testID={`${testID}.about-pricing`}
        title={title}
        icon={
          <StaticSvgIcon name="infoIconSolid" width={17} height={17} fill={colours.hyperlink} isUnstyled />
        }
        onPress={() => setOpen(true)}
        style={styles.aboutPricing}
      />
      <PopupModal
        testID="about-our-pricing"
        header={title}
        content={t('AboutOurPricingText')}
        visible={isOpen}
        onDismiss={close}
      />
    </>
  )
}
