import { useTranslation } from 'react-i18next'
import { TRACKER_TITLE } from '#/components/breadcrumb/checkoutTitles'
import { TopBarAction } from '#/packages/ubo-ux'

type Props = { trackingId: string; testID: string; onNewOrder: () => void; hasBackButton?: boolean }

/** A placed order has nothing to go back to, so the back button starts a new one too. */
export function OrderPlacedHeader({ onNewOrder, hasBackButton = true, ...ids }: Props) {
  const { t } = useTranslation(['checkout', 'tracker'], { useSuspense: false })

  return (
    <TopBarAction
      {...ids}
      title={t(TRACKER_TITLE, 'Order Placed')}
      actionLabel={t('tracker:NewOrder', 'New Order')}
      onAction={onNewOrder}
      onBack={hasBackButton ? onNewOrder : undefined}
    />
  )
}
