/*
 * Holds the operations on a half-and-half draft whose state lives in the two product contexts.
 * Each change computes a whole new pizza with the helpers of halfPizza and writes it back through
 * the setters. Choosing a half or a size also asks for the shared sauce to be worked out again,
 * which happens in an effect after the new halves have been drawn.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import type { CustomisedProduct } from '#/ordering/product/customisedItem'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { useFeatureBool } from '#/services/flags/useFeature'
import { usePortionSides } from '../draft/PortionSidesContext'
import { withCrust, type Choice } from '../draft/productChoices'
import { useProductItem, type PortionDraft } from '../draft/ProductItemContext'
import type { ProductRouteParams, Side } from '../routeParams'
import { asProduct, getPresetSauce, withPizzaSize, withSharedSauce, type HalfPizza } from './halfPizza'

const CORVEL_PORTION_CODES = ['P007CN']

export type HalfPizzaDraft = ReturnType<typeof useHalfPizza>

/** The half-and-half pizza as built so far, and the ways to change it. */
export function useHalfPizza(item: PortionDraft, isEditing: boolean) {
  const navigation = useNavigation()
  // Until the first change the context holds no portion, and the item that the screen opened with
  // stands in.
  const { portionItem: portion = item, setPortionItem } = useProductItem()
  const { leftItem: left, rightItem: right, setLeftItem, setRightItem } = usePortionSides()
  const hasSharedSauce = useFeatureBool('RestrictedHalfHalf')
  const pizza = { portion, left, right }

  const setHalf = (side: Side, half: CustomisedProduct) =>
    (side === 'left' ? setLeftItem : setRightItem)(half)

  function setPizza(changed: HalfPizza) {
    setPortionItem(changed.portion)
    setLeftItem(changed.left)
    setRightItem(changed.right)
  }

  function onSauceSelected(sauce: Choice | undefined) {
    setPizza(withSharedSauce(pizza, sauce))
    if (sauce) trackFeatureEvent('changesauce')
  }

  // The pizza list calls back with the closure of an earlier draw, so it only asks for the sauce to be worked out.
  const [sauceRequests, setSauceRequests] = useState(0)
  const refreshSauce = () => setSauceRequests((count) => count + 1)
  // Reads the halves of the latest draw, though the effect below does not depend on them. With a
  // half missing there is no sauce to share yet.
  const presetSauce = useEffectEvent(() => {
    if (left && right) onSauceSelected(getPresetSauce(pizza))
  })
  // Runs on mount as well as after each request, but only while the halves share a sauce.
  useEffect(() => {
    if (hasSharedSauce) presetSauce()
  }, [hasSharedSauce, sauceRequests])

  function onSizeSelected(size: Choice) {
    setPizza(withPizzaSize(pizza, size))
    refreshSauce()
    trackFeatureEvent('changesize')
  }

  function onCrustSelected(crust: Choice) {
    setPortionItem(withCrust(portion, crust))
    trackFeatureEvent('changecrust')
  }

  function onActionPress(side: Side) {
    navigation.navigate(isEditing ? 'halfPizzaListEdit' : 'halfPizzaList', {
      item: portion,
      side,
      onPizzaSelection: (product, chosenSide) => {
        setHalf(chosenSide, product)
        refreshSauce()
      },
    })
  }

  function onEditPizzaPress(side: Side) {
    const held = pizza[side]
    if (!held) return
    const half = asProduct(held, portion)
    // The half is stored in the pizza's present size and crust, so that the draft and the screen
    // opened next start from the same changes.
    setHalf(side, half)

    const params: ProductRouteParams = {
      item: half,
      isPortion: true,
      isCorvelPortion: CORVEL_PORTION_CODES.includes(portion.code),
      updatePortion: (changes) => setHalf(side, { ...half, changes }),
    }
    // Pushed, because the product screen that started this pizza may lie beneath.
    navigation.dispatch(StackActions.push(isEditing ? 'editProduct' : 'product', params))
  }

  return {
    ...pizza,
    hasSharedSauce,
    onSizeSelected,
    onCrustSelected,
    onSauceSelected,
    onActionPress,
    onEditPizzaPress,
  }
}
