/*
 * Shows one store offer with its banner, texts, a link to the terms and an add button. Before the
 * offer starts, a lock with a countdown covers the card; after that, a badge tells how long the
 * offer still runs. The card decides nothing about adding or popups and passes both presses to its
 * parent. Since the time is a prop, the card unlocks by itself when a later time comes in.
 */
import type { DateTime } from 'luxon'
import { useTranslation } from 'react-i18next'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { Touchable } from '#/components/buttons/Touchable'
import { GenericCard } from '#/components/cards/GenericCard'
import { AutoHeightImage } from '#/components/images/AutoHeightImage'
import { StandardText } from '#/components/text/StandardText'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { fontSizes } from '#/theme/typography'
import { useOfferImagesBaseUrl } from '../useOfferImagesBaseUrl'
import { hasStarted } from './offerCountdown'
import { LOCKED_MIN_HEIGHT, OfferLocked } from './OfferLocked'
import { OfferTimer } from './OfferTimer'

/**
 * OffersStore passes the time that selectCurrentOrderTime gives, not the plain clock, so locking
 * and countdowns are measured against that.
 */
type Props = { offer: OfferRecord; time: DateTime; onShowTerms: () => void; onAdd: () => void }

export function StoreOfferCard({ offer, time, onShowTerms, onAdd }: Props) {
  const { t } = useTranslation('offers-tab')
  // Half the window height is the most that a banner may take, for example 400 of 800.
  const { height } = useWindowDimensions()
  const imageBase = useOfferImagesBaseUrl()
  const { name, description, banner } = offer.media
  // The ids of the link, button and timer extend this one. OfferLocked builds the same prefix
  // itself, so both places must change together.
  const testID = `offers-scene-local.offer.${offer.offerId}`
  // One flag sets the minimum height, disables both controls and chooses between lock and timer,
  // so a card never shows the two at once.
  const isLocked = !hasStarted(offer, time)

  // The lock stops fingers; a keyboard or screen reader is stopped by disabling what lies under it.
  return (
    <GenericCard noPadding>
      <View testID={testID} style={isLocked && styles.locked}>
        {banner && (
          <AutoHeightImage
            source={{ uri: imageBase + banner.url }}
            accessibilityLabel={banner.altText ?? ''}
            contentFit="contain"
            maxHeight={height / 2}
          />
        )}
        <View style={styles.texts}>
          <StandardText text={name} fontSize={fontSizes.cardTitle} weight="semibold" />
          <StandardText text={description} style={styles.description} />
        </View>
        <View style={styles.actions}>
          <Touchable
            testID={`${testID}.terms`}
            role="button"
            disabled={isLocked}
            hitSlop={12}
            onPress={onShowTerms}
          >
            <StandardText text={t('StoreOffersTsAndCs', 'Terms & Conditions')} style={styles.link} />
          </Touchable>
          <ActionButton
            testID={`${testID}.add-button`}
            text={t('StoreOffersAddButton', 'Add')}
            about={name}
            disabled={isLocked}
            onPress={onAdd}
            containerStyle={styles.addButton}
          />
        </View>
        {isLocked ? (
          <OfferLocked offer={offer} time={time} />
        ) : (
          <OfferTimer testID={`${testID}.timer`} offer={offer} time={time} />
        )}
      </View>
    </GenericCard>
  )
}

/**
 * A locked card without a banner could be lower than the ring, hence the minimum height. The texts
 * grow to take up the extra room, which keeps the actions at the bottom edge. The actions have no
 * top padding because the texts above already end with their own.
 */
const styles = StyleSheet.create({
  locked: { minHeight: LOCKED_MIN_HEIGHT },
  texts: { flexGrow: 1, gap: spacing.extraSmall, padding: spacing.large },
  description: { color: colours.darkGrey },
  actions: {
    alignItems: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.medium,
    justifyContent: 'space-between',
    padding: spacing.large,
    paddingTop: 0,
  },
  link: { color: colours.hyperlink },
  addButton: { minWidth: 120 },
})
