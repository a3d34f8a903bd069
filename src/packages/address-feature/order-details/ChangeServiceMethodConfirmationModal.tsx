/*
 * Asks whether to go on with a change that empties the basket. It keeps no state and does not
 * close itself: it is visible for as long as its parent renders it, and each button just calls the
 * handler passed in.
 */
import { Text } from 'react-native'
import { createUseStyles, Modal } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'

/**
 * In `ConfirmChangeButton` the no handler is more than a dismissal: it drops the held details and
 * closes the sheet. The yes handler starts the new order first and then does the same.
 */
type Props = { yesButtonOnPress: () => void; noButtonOnPress: () => void }

/**
 * Prefix for the ids of the text and both buttons, so changing it changes those too.
 */
const TEST_ID = 'change-service-method-confirmation-modal'

export function ChangeServiceMethodConfirmationModal({ yesButtonOnPress, noButtonOnPress }: Props) {
  const { t } = useTranslation('change-order-details')
  const styles = useStyles()

  return (
    <Modal
      trackingId="service_method-change-confirm"
      testID={TEST_ID}
      title={t('ConfirmChangeServiceMethodTitle', { defaultValue: 'Change Service Method?' })}
      scrimType="subtler"
      footerType="stacked"
      footerDivider
      primaryButtonProps={{
        testID: `${TEST_ID}.yes-button`,
        type: 'accent',
        size: 'large',
        label: t('YesChangeMethod', { defaultValue: 'Yes, Change Method' }),
        onPress: yesButtonOnPress,
      }}
      secondaryButtonProps={{
        testID: `${TEST_ID}.no-button`,
        type: 'secondary',
        size: 'large',
        label: t('KeepMyOrder', { defaultValue: 'Keep My Order' }),
        onPress: noButtonOnPress,
      }}
    >
      <Text testID={`${TEST_ID}.text`} style={styles.warning}>
        {t('ConfirmChangeServiceMethodText', {
          defaultValue:
            'Changing your service method will reset your order and items in your basket will be removed. Do you want to continue?',
        })}
      </Text>
    </Modal>
  )
}

const useStyles = createUseStyles(({ colors, size, text }) => ({
  warning: { ...text.body.md.book, color: colors.content.secondary, padding: size[400], textAlign: 'center' },
}))
