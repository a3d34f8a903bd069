/*
 * Shows the rewards button and, after a press, a modal that invites the customer to sign up. The
 * button only holds whether the modal is open; the modal itself reads the texts, the picture and
 * the sign-up action from the feature contexts.
 */
import { Image } from 'expo-image'
import { Suspense, useState } from 'react'
import { Text } from 'react-native'
import { Button, createUseStyles, Modal } from '#/packages/ubo-ux'
import {
  useAccountLogin,
  useFeatures,
  useImageAssets,
  useTranslation,
} from '../contexts/AddressFeatureContext'

export function LoyaltyButton() {
  const { t } = useTranslation('home')
  // The modal is mounted only while this is true, so its translations and picture are not asked
  // for before the first press.
  const [showModal, setShowModal] = useState(false)

  return (
    <>
      <Button
        trackingId="loyalty-view"
        testID="loyalty-button"
        type="secondary"
        size="large"
        align="left"
        iconLeft="loyalty"
        iconLeftFilled
        label={t('vantaros-reward', { defaultValue: "Vantaro's Rewards" })}
        onPress={() => setShowModal(true)}
      />
      <Suspense>{showModal && <LoyaltySignUpModal onClose={() => setShowModal(false)} />}</Suspense>
    </>
  )
}

function LoyaltySignUpModal({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation('loyalty')
  const styles = useStyles()
  const { onCreateAccountClickAction } = useAccountLogin()
  // The picture may be undefined, and the modal then shows its text alone.
  const picture = useImageAssets().getImageAsset('loyalty_background')
  const [isCampaignOn] = useFeatures().featureEnabled('LoyaltyCampaignVisualsEnabled')
  // The prefix selects another set of translation keys: with the campaign on, 'JoinLoyaltySwitch'
  // becomes 'CampaignJoinLoyaltySwitch'. Each key used below therefore needs both variants in the
  // translations.
  const prefix = isCampaignOn ? 'Campaign' : ''

  return (
    <Modal
      trackingId="loyalty-signup-modal"
      testID="loyalty-modal"
      title={t(`${prefix}JoinLoyaltySwitch`)}
      onClose={onClose}
      primaryButtonProps={{
        type: 'primary',
        label: t(`${prefix}SignUpTitle`),
        onPress: onCreateAccountClickAction,
      }}
    >
      {picture !== undefined && (
        <Image
          testID="loyalty-image"
          source={picture}
          accessibilityLabel=""
          contentFit="contain"
          style={styles.picture}
        />
      )}
      <Text style={styles.pitch}>{t(`${prefix}LoyaltyTitle`)}</Text>
    </Modal>
  )
}

/**
 * The fixed aspect ratio gives the picture its height from the full width, for example 150 high at
 * a width of 324.
 */
const useStyles = createUseStyles(({ colors, size, text }) => ({
  picture: { width: '100%', aspectRatio: 2.16 },
  pitch: { ...text.body.md.book, color: colors.content.secondary, padding: size[400], textAlign: 'center' },
}))
