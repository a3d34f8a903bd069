import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import type { BasketPortion } from '#/ordering/basket/basketRecords'
import { useLanguage } from '#/services/language/LanguageContext'
import type { ChangeEntry } from './lineChanges'
import { getChangesSurcharge } from './lineSurcharges'
import { StandardTextMedium } from './StandardTextMedium'
import { SubItem } from './SubItem'
import { useBasketLineStyles } from './useBasketLineStyles'

const MIN_TOPPINGS = 2

type Props = { toppings: ChangeEntry[]; lineData: BasketPortion }

/** A half's changes, folded away at first. */
export function PortionToppings({ toppings, lineData }: Props) {
  const { t } = useTranslation('basket')
  const [showAllChanges, setShowAllChanges] = useState(false)

  return (
    <>
      <Toggle
        testID={`${lineData.productCode}.topping-show-changes`}
        text={t(showAllChanges ? 'hide-changes' : 'show-changes')}
        expanded={showAllChanges}
        onChange={setShowAllChanges}
      />
      {showAllChanges &&
        toppings.map((entry, index) => (
          <View key={index} testID="toppingContainer">
            <Change entry={entry} />
          </View>
        ))}
    </>
  )
}

/** A whole product's changes and what they cost. All but the first two are folded away at first. */
export function NonPortionToppings({ toppings, lineData }: Props) {
  const { t } = useTranslation('basket')
  const { locale } = useLanguage()
  const styles = useBasketLineStyles()
  const [showAllChanges, setShowAllChanges] = useState(false)

  const shown = showAllChanges ? toppings : toppings.slice(0, MIN_TOPPINGS)
  const minToppingToShow = toppings.length - MIN_TOPPINGS
  const toggle = minToppingToShow > 0 && (
    <Toggle
      testID={`${lineData.productCode}.non-portion-show-changes`}
      text={
        showAllChanges
          ? t('hide')
          : t('more', { defaultValue: '{{minToppingToShow}} more', minToppingToShow })
      }
      expanded={showAllChanges}
      onChange={setShowAllChanges}
    />
  )

  return (
    <>
      <SubItem
        label={t('changes')}
        price={getChangesSurcharge(lineData, locale)}
        priceTestID={`${lineData.productCode}.change-surcharge`}
      />
      {shown.map((entry, index) => (
        <View key={index} testID="toppings.subitem" style={styles.spread}>
          <Change entry={entry} testID={`toppings.subitem.${entry.code}.description`} />
          {index === shown.length - 1 && toggle}
        </View>
      ))}
    </>
  )
}

function Change({ entry: { label, name }, testID }: { entry: ChangeEntry; testID?: string }) {
  const { t } = useTranslation('basket')
  const styles = useBasketLineStyles()

  return (
    <StandardTextMedium
      testID={testID}
      text={`${t(label)} ${name}`}
      weight="light"
      maxLines={1}
      style={styles.description}
    />
  )
}

type ToggleProps = { text: string; expanded: boolean; onChange: (expanded: boolean) => void; testID: string }

function Toggle({ text, expanded, onChange, testID }: ToggleProps) {
  const styles = useBasketLineStyles()

  return (
    <Touchable
      testID={testID}
      role="button"
      aria-label={text}
      aria-expanded={expanded}
      hitSlop={8}
      onPress={() => onChange(!expanded)}
    >
      <StandardTextMedium text={text} weight="bold" style={styles.link} />
    </Touchable>
  )
}
