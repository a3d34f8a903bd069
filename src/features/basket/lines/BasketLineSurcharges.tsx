/*
 * Lists a line's surcharges under one heading row that carries their total. The individual rows
 * show names without prices, and a row can gain a help icon that opens an explanation. That text
 * is not part of the surcharge itself but is looked up by code in the store's surcharges.
 */
import sumBy from 'lodash/sumBy'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { suffixedId } from '#/components/testIds'
import type { Surcharge } from '#/ordering/basket/basketRecords'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { selectStoreSurcharges } from '#/state/selectors/storeSelectors'
import { SurchargeExplanation } from '../popup/SurchargeExplanation'
import { storeSurchargeText } from '../storeSurchargeText'
import { useFormatPrice } from '../useFormatPrice'
import { StandardTextMedium } from './StandardTextMedium'
import { SubItem } from './SubItem'
import { useBasketLineStyles } from './useBasketLineStyles'

type Props = { surcharges: Surcharge[]; productCode: string; testID?: string }

/** The sum of a line's remaining surcharges, then each by name. */
export function BasketLineSurcharges({ surcharges, productCode, testID }: Props) {
  const { t } = useTranslation('basket')
  const styles = useBasketLineStyles()
  const formatPrice = useFormatPrice()
  const storeSurcharges = useAppSelector(selectStoreSurcharges)
  // Switches off just the explanations; the total and the names are shown regardless.
  const hasPopups = useFeatureBool('SurchargeDescriptionPopup')

  // The sum is taken before formatting, so prices of 1.50 and 0.50 appear as a single amount of
  // 2.00. An empty list sums to 0 and still draws the heading row, so a caller that wants nothing
  // shown must not render this component.
  return (
    <>
      <SubItem
        label={t('surcharges')}
        price={formatPrice(sumBy(surcharges, 'price'))}
        priceTestID={`${productCode}.other-surcharges`}
      />
      {surcharges.map(({ code, name }, index) => {
        // The lookup ignores case. When it yields undefined the icon is left out, so a surcharge
        // the store does not describe still appears by name.
        const description = storeSurchargeText(storeSurcharges, code, 'description', { ignoreCase: true })
        // The key is the position, not the code, so two surcharges with the same code on one line
        // do not clash.
        return (
          <View key={index} testID={suffixedId(testID, '.topping-container')} style={styles.flexRow}>
            <StandardTextMedium text={name} weight="light" maxLines={1} style={styles.description} />
            {hasPopups && description !== undefined && (
              <SurchargeExplanation
                testID="what-is-this-container"
                name={name}
                description={description}
                label={t('whatIsThis')}
              >
                <StaticSvgIcon name="questionIcon" width={25} height={25} isUnstyled />
              </SurchargeExplanation>
            )}
          </View>
        )
      })}
    </>
  )
}
