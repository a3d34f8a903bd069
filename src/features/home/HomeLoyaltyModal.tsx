/*
 * Shows the dialog that invites a customer to join the loyalty programme. It keeps no state of its
 * own: closing and creating an account are both handed to the caller.
 */
import { Image } from 'expo-image'
import { useTranslation } from 'react-i18next'
import { Text } from 'react-native'
import { staticImages } from '#/components/icons/staticImages'
import { createUseStyles, Modal } from '#/packages/ubo-ux'
import { useFeatureBool } from '#/services/flags/useFeature'

type Props = { onClose: () => void; onCreateAccount: () => void }

export function HomeLoyaltyModal({ onClose, onCreateAccount }: Props) {
  // With suspense off, loading texts do not suspend the screen around the dialog; it renders
  // nothing until `ready`.
  const { t, ready } = useTranslation('loyalty', { useSuspense: false })
  const styles = useStyles()
  // Picks one of two sets of keys: `SignUpTitle`, or `CampaignSignUpTitle` with the flag on.
  const prefix = useFeatureBool('LoyaltyCampaignVisualsEnabled') ? 'Campaign' : ''
  if (!ready) return null

  return (
    <Modal
      trackingId="loyalty-create-modal"
      title={t(`${prefix}JoinLoyaltySwitch`)}
      onClose={onClose}
      primaryButtonProps={{ type: 'primary', label: t(`${prefix}SignUpTitle`), onPress: onCreateAccount }}
    >
      <Image
        source={staticImages.loyalty.header}
        accessibilityLabel=""
        contentFit="contain"
        style={styles.header}
      />
      <Text style={styles.pitch}>{t(`${prefix}LoyaltyTitle`)}</Text>
    </Modal>
  )
}

const useStyles = createUseStyles(({ colors, size, text }) => ({
  header: { width: '100%', aspectRatio: 2.16 },
  pitch: { ...text.body.md.book, color: colors.content.secondary, padding: size[400], textAlign: 'center' },
}))
