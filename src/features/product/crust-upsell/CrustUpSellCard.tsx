/*
 * Shows the crust upsell as a card with a banner, the crust's name, a yes button and a cross for
 * no. It keeps no state: both answers go to the parent's handlers, and the parent decides when the
 * card goes. The picture address, yes label and report of being shown come from hooks shared with
 * the popup.
 */
import { Image } from 'expo-image'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { CloseButton } from '#/components/buttons/CloseButton'
import { StandardText } from '#/components/text/StandardText'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { AnswerButton } from './AnswerButton'
import { useOfferImageUrl, useReportUpsellShown, useYesLabel, type UpsellViewProps } from './upsellViews'

export function CrustUpSellCard({ upSellCrust, handleYes, handleNo }: UpsellViewProps) {
  const { t } = useTranslation('menu')
  const styles = useStyles()
  const imageUrl = useOfferImageUrl(upSellCrust.bannerImage)
  const yesLabel = useYesLabel(upSellCrust)
  // Called in the view itself, so the report is tied to the card being rendered and not merely to
  // an offer being found.
  useReportUpsellShown()

  // The cross follows the image so that it is drawn on top of it. It is the card's one way to
  // decline, hence its test id 'no-button'.
  return (
    <View testID="crust-up-sell-card" style={styles.outer}>
      <View style={styles.card}>
        <Image
          source={imageUrl}
          accessibilityLabel={upSellCrust.bannerImage?.altText ?? ''}
          style={styles.banner}
        />
        <CloseButton
          testID="no-button"
          label={t('Dismiss offer', 'Dismiss offer')}
          icon="crossCloseDark"
          size={32}
          onPress={handleNo}
          style={styles.close}
        />
        <View style={styles.row}>
          <StandardText text={upSellCrust.name} fontSize="18" weight="semibold" style={styles.name} />
          <AnswerButton
            answer="yes"
            text={yesLabel}
            onPress={handleYes}
            style={styles.button}
            labelStyle={styles.label}
          />
        </View>
      </View>
    </View>
  )
}

const useStyles = createUseThemedStyles((theme) => {
  const { colours, spacing } = theme
  const { shadowContainer, card } = cardStyles(theme)
  // The aspect ratio gives the banner its height before the picture has loaded: a width of 388
  // makes 92. The name and button share the row 3 to 1, so 300 of free width splits into 225 and
  // 75. The label colour replaces the one that AnswerButton sets.
  return {
    outer: { ...shadowContainer, marginHorizontal: 10, marginVertical: spacing.small },
    card,
    close: { position: 'absolute', right: 2, top: 2 },
    banner: { aspectRatio: 97 / 23, backgroundColor: colours.vantarosSlate, width: '100%' },
    row: {
      alignItems: 'center',
      flexDirection: 'row',
      paddingHorizontal: spacing.extraLarge,
      paddingVertical: spacing.large,
    },
    name: { color: colours.black, flex: 3 },
    button: { flex: 1 },
    label: { color: colours.activeGreen },
  }
})
