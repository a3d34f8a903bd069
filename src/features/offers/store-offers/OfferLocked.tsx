/*
 * Lays a dark sheet with a progress ring, a lock and the remaining time over a card. It keeps no
 * clock: the time comes in as a prop, and each new value moves the text and the ring together.
 */
import type { DateTime } from 'luxon'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StandardText } from '#/components/text/StandardText'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { timeUntilStart } from './offerCountdown'
import { ProgressRing } from './ProgressRing'

/**
 * Also sets the least height of a locked card, which adds one extraLarge space above the ring and
 * one below.
 */
const RING_SIZE = 200

/** The room that a card must leave for the ring. */
export const LOCKED_MIN_HEIGHT = RING_SIZE + 2 * spacing.extraLarge

type Props = { offer: OfferRecord; time: DateTime }

/** Covers the card of an offer that has not started yet. */
export function OfferLocked({ offer, time }: Props) {
  const { t } = useTranslation('offers-tab')
  // The numbers and the ring's progress come from a single call, so they describe the same moment.
  const { hours, minutes, progress } = timeUntilStart(offer, time)

  return (
    <View
      testID={`offers-scene-local.offer.${offer.offerId}.locked`}
      style={[StyleSheet.absoluteFill, styles.overlay]}
    >
      <ProgressRing size={RING_SIZE} progress={progress} />
      <View style={styles.centre}>
        <StaticSvgIcon name="locked" width={36} height={36} fill={colours.white} isUnstyled />
        <StandardText text={t('OfferUnlocksIn', 'Offer available in:')} maxLines={2} style={styles.text} />
        <StandardText
          text={t('OfferUnlocksTimer', '{{hours}}h {{minutes}}m', { hours, minutes })}
          fontSize={24}
          weight="bold"
          style={styles.text}
        />
      </View>
    </View>
  )
}

/**
 * The centre is taken out of the flow, so it lies on top of the ring and not below it. Its width
 * of 175 stays just inside the ring's inner 180, which is 200 less a stroke of 10 on either side.
 */
const styles = StyleSheet.create({
  overlay: { alignItems: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)', justifyContent: 'center' },
  centre: { alignItems: 'center', gap: spacing.extraSmall, position: 'absolute', width: 175 },
  text: { color: colours.white, textAlign: 'center' },
})
