/*
 * Lets the customer drop the current order, but only after an alert has been confirmed. The button
 * opens the alert, and its destructive choice restarts the order and then moves the app to the
 * home screen.
 */
import { useTranslation } from 'react-i18next'
import { ActionButton } from '#/components/buttons/ActionButton'
import { useRestartOrder } from '#/features/order-start/start/useRestartOrder'
import { alerts } from '#/platform/alerts'
import { resetRoot } from '#/services/routing/navigationRef'
import { useBasketContainerStyles } from './useBasketContainerStyles'

export function RestartOrderButton() {
  const { t } = useTranslation('basket')
  const styles = useBasketContainerStyles()
  const restartOrder = useRestartOrder()

  function restart() {
    restartOrder()
    // Home becomes the only route in the stack, so going back cannot lead to the screens of the
    // order that was just dropped. Plain navigation would keep them underneath.
    resetRoot({ index: 0, routes: [{ name: 'home' }] })
  }

  function confirmRestart() {
    alerts.show(t('restart-order-confirmation'), t('restart-order-warning'), [
      { text: t('restart-order-cancel'), style: 'default' },
      { text: t('restart-order'), style: 'destructive', onPress: restart },
    ])
  }

  return (
    <ActionButton
      testID="restart.order"
      text={t('restart-order')}
      onPress={confirmRestart}
      containerStyle={styles.restartButton}
      textStyle={styles.restartText}
    />
  )
}
