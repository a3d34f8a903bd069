/*
 * Shows how long an offer still runs, as a badge in the corner of its card. One flag, worked out
 * from the time passed in, picks both the wording and the colours, so they change over in the same
 * render.
 */
import type { DateTime } from 'luxon'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { timeUntilEnd } from './offerCountdown'

type Props = { offer: OfferRecord; time: DateTime; testID: string }

export function OfferTimer({ offer, time, testID }: Props) {
  const { t } = useTranslation('offers-tab')
  const left = timeUntilEnd(offer, time)
  // With 0 days and 5 hours left the badge gives hours and minutes in the error colour; with 1 day
  // and 5 hours it gives days and hours in the warning colour.
  const isLastDay = left.days < 1
  const styles = useStyles({ isLastDay })

  const text = isLastDay
    ? t('StoreOffersExpiryHours', 'Offer Ends: {{hours}} hours, {{minutes}} m', left)
    : t('StoreOffersExpiryDays', 'Offer Ends: {{days}} Days, {{hours}} h', left)

  return (
    <View testID={testID} style={styles.badge}>
      <StandardText
        testID={`${testID}.days-hours-mins`}
        text={text}
        fontSize={12}
        weight="semibold"
        style={styles.text}
      />
    </View>
  )
}

/**
 * Pinned to the top left of the card, with only the corner that faces inwards rounded.
 */
const useStyles = createUseThemedStyles(({ colours, spacing }, { isLastDay }: { isLastDay: boolean }) => ({
  badge: {
    backgroundColor: isLastDay ? colours.defaultError : colours.warningBackground,
    borderBottomRightRadius: 8,
    left: 0,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.extraSmall,
    position: 'absolute',
    top: 0,
  },
  text: { color: isLastDay ? colours.white : colours.warningText },
}))
