import { useState } from 'react'
import { View } from 'react-native'
import { Button, createUseStyles, ProgressCircle } from '#/packages/ubo-ux'
import { useSourceDispatch, type WhenReady } from '../contexts/AddressDispatchContext'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { useChangeOrderDetailsComponent } from '../contexts/ChangeOrderDetailsContext'
import { useModalSheet } from '../contexts/ModalSheetContext'
import { LoadFailure } from '../order-time/LoadFailure'
import { useSceneStart } from '../order-time/useSceneStart'
import { ChangeServiceMethodConfirmationModal } from './ChangeServiceMethodConfirmationModal'
import type { useHeldOrderTime } from './useHeldOrderTime'

type Props = ReturnType<typeof useHeldOrderTime>['confirmation'] & {
  trackingId: string
  /** Writes the held details to the order, then starts it. */
  commit: WhenReady
}

/** Ends the change, after a warning: new details mean a new order with an empty basket. */
export function ConfirmChangeButton(props: Props) {
  const { trackingId, slot, openingHours, hasFailed, retry, disabled, commit } = props
  const { t } = useTranslation('navigation')
  const styles = useStyles()
  const { restartOrder } = useSourceDispatch()
  const { setTempStateChangeOrderDetails } = useChangeOrderDetailsComponent()
  const { close } = useModalSheet()
  const { startFromScene, isStarting } = useSceneStart()
  const [isAsking, setIsAsking] = useState(false)

  function endChange() {
    setIsAsking(false)
    setTempStateChangeOrderDetails()
    close()
  }

  function changeOrder() {
    setIsAsking(false)
    // The running order is given up only once the new one is sure to start.
    void startFromScene(slot, openingHours, (start) => {
      // The restart is over when it returns, so it cannot wipe what the commit writes.
      restartOrder()
      commit(start)
      endChange()
    })
  }

  return (
    <View style={styles.actions}>
      {hasFailed && <LoadFailure onRetry={retry} />}
      {isStarting && <ProgressCircle size="sm" />}
      <Button
        trackingId={trackingId}
        testID="confirm"
        type="primary"
        size="large"
        label={t('buttonLabel-ConfirmOrderDetails', { defaultValue: 'Confirm' })}
        disabled={disabled || isStarting}
        onPress={() => setIsAsking(true)}
      />
      {isAsking && (
        <ChangeServiceMethodConfirmationModal yesButtonOnPress={changeOrder} noButtonOnPress={endChange} />
      )}
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({ actions: { gap: size[300], padding: size[400] } }))
