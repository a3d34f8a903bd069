import { useTranslation } from 'react-i18next'
import {
  getBreadcrumbTitlesMyOrder,
  getTitleMappingIndex,
  TRACKER_TITLE,
} from '#/components/breadcrumb/checkoutTitles'
import { PaymentBreadcrumb } from '#/components/breadcrumb/PaymentBreadcrumb'
import { OrderPlacedHeader } from '#/features/tracker/OrderPlacedHeader'
import { TopBarPage } from '#/packages/ubo-ux'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { getBasket } from '#/state/selectors/basketSelectors'
import { backAction, type CheckoutProgress } from './checkoutProgress'

type Props = { progress: CheckoutProgress; onBack: () => void }

const IDS = { trackingId: 'payment-view-header', testID: 'payment-container' }

export function CheckoutHeader({ progress, onBack }: Props) {
  const { t } = useTranslation('checkout')
  const { total, lines } = useAppSelector(getBasket)
  const showsBreadcrumb = useFeatureBool('ShowBreadcrumbBarOrdering') && !progress.isLocked

  return (
    <>
      {progress.title === TRACKER_TITLE ? (
        <OrderPlacedHeader {...IDS} onNewOrder={onBack} />
      ) : (
        <TopBarPage
          {...IDS}
          pageTitle={t(progress.title)}
          onBack={backAction(progress) === 'blocked' ? undefined : onBack}
        />
      )}
      {showsBreadcrumb && (
        <PaymentBreadcrumb
          entities={getBreadcrumbTitlesMyOrder(total, lines.length)}
          flowDepth={getTitleMappingIndex(progress.title)}
          textNamespace="checkout"
        />
      )}
    </>
  )
}
