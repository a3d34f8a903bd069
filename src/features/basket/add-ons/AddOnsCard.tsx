import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { StandardText } from '#/components/text/StandardText'
import { buildOfferLine } from '#/features/product/order/buildOfferLine'
import { useBasketLines } from '#/features/product/order/useBasketLines'
import type { LinkedOfferItem } from '#/ordering/offers/offerRecord'
import { EventSourceType, useReportProduct } from '#/reporting/reports/useReportProduct'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { useBasketAddonsItems } from './useBasketAddonsItems'

/** A few small things to add with one tap. */
export function AddOnsCard() {
  const { t } = useTranslation('basket')
  const addOns = useBasketAddonsItems()
  const hasInformation = useFeatureBool('InlineUpsellProductInformation')
  if (addOns.length === 0) return null

  return (
    <CollapsableTitledCard testID="addons.panel" primaryTitle={t('BasketInlineUpsell')}>
      {addOns.map((item) => (
        <AddOn key={item.id} item={item} />
      ))}
      {hasInformation && <ProductInformationButton />}
    </CollapsableTitledCard>
  )
}

function AddOn({ item: { id, name, price, linkedItem } }: { item: LinkedOfferItem }) {
  const { t } = useTranslation('menu')
  const styles = useStyles()
  const { addLine } = useBasketLines()
  const { reportSideAdded, reportProductAddToCart } = useReportProduct()

  function add() {
    const line = buildOfferLine({ name, ...linkedItem })
    trackFeatureEvent('addsideinlineupsell')
    void reportSideAdded(linkedItem.itemCode)
    addLine(line)
    void reportProductAddToCart([line], EventSourceType.InlineUpsell)
  }

  return (
    <View role="group" aria-label={name} style={styles.row}>
      <StandardText text={name} weight="semibold" style={styles.name} />
      <StandardText text={price} style={styles.price} />
      <ActionButton
        testID={`${id}.add.inline.item`}
        text={t('ADD')}
        about={name}
        onPress={add}
        containerStyle={styles.add}
      />
    </View>
  )
}

function ProductInformationButton() {
  const { t } = useTranslation('basket')
  const styles = useStyles()
  const url = t('InlineUpsellProductInformationURL')
  const title = t('InlineUpsellProductInformation')
  if (!url) return null

  const errorName = 'FailToOpenWebView.Nutritional'
  return (
    <ActionButton
      testID="inline.product.information"
      text={title}
      onPress={() => navigate('productWebView', { url, title, errorName, showInlineHeader: true })}
      containerStyle={styles.information}
      textStyle={styles.informationText}
    />
  )
}

const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  row: {
    alignItems: 'center',
    borderTopColor: colours.flatListItemBorderColor,
    borderTopWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: spacing.large,
    padding: spacing.medium,
  },
  name: { color: colours.black, flex: 1 },
  price: { color: colours.darkGrey },
  add: { minHeight: 36 },
  information: { backgroundColor: colours.transaparent },
  informationText: { color: colours.hyperlink },
}))
