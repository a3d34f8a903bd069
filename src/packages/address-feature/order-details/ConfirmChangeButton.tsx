import { useState } from 'react'
import { View } from 'react-native'
import { Button, createUseStyles } from '#/packages/ubo-ux'
import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { useChangeOrderDetailsComponent } from '../contexts/ChangeOrderDetailsContext'
import { useModalSheet } from '../contexts/ModalSheetContext'
import { ChangeServiceMethodConfirmationModal } from './ChangeServiceMethodConfirmationModal'

type Props = { trackingId: string; disabled: boolean; commit: () => void }

/** Ends the change, after a warning: new details mean a new order with an empty basket. */
export function ConfirmChangeButton({ trackingId, disabled, commit }: Props) {
  const { t } = useTranslation('navigation')
  const styles = useStyles()
  const { restartOrder } = useSourceDispatch()
  const { setTempStateChangeOrderDetails } = useChangeOrderDetailsComponent()
  const { close } = useModalSheet()
  const [isAsking, setIsAsking] = useState(false)

  function endChange() {
    setIsAsking(false)
    setTempStateChangeOrderDetails()
    close()
  }

  function changeOrder() {
    // The restart is over when it returns, so it cannot wipe what the commit writes.
    restartOrder()
    commit()
    endChange()
  }

  return (
    <View style={styles.actions}>
      <Button
        trackingId={trackingId}
        testID="confirm"
        type="primary"
        size="large"
        label={t('buttonLabel-ConfirmOrderDetails', { defaultValue: 'Confirm' })}
        disabled={disabled}
        onPress={() => setIsAsking(true)}
      />
      {isAsking && (
        <ChangeServiceMethodConfirmationModal yesButtonOnPress={changeOrder} noButtonOnPress={endChange} />
      )}
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({ actions: { padding: size[400] } }))
