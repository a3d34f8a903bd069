/*
 * Lists upsell offers as cards that can be ticked, above a bar with the buttons to add the choice
 * or to skip. The grid alone owns the choice: a card reports a press to `toggle`, and the new list
 * decides which cards are ticked and whether the add button appears. Both buttons empty the choice
 * and hand control to the parent.
 */
import type { TFunction } from 'i18next'
import xorWith from 'lodash/xorWith'
import { useState } from 'react'
import { Pressable, ScrollView, Text, View } from 'react-native'
import { Button, createUseStyles } from '#/packages/ubo-ux'
import { UpsellCard, type UpsellContexts } from './UpsellCard'
import type { UpsellOffer } from './upsellOfferFilter'

type Props = UpsellContexts & {
  t: TFunction
  items: UpsellOffer[]
  /**
   * Shows the tax note with its link, the one place from which `onPressInfo` is called.
   */
  showProductInformation: boolean
  /** Gets the offers in the order in which they were chosen. */
  onContinue: (chosen: UpsellOffer[]) => void
  onSkip: () => void
  onPressInfo: () => void
}

/** One product may be offered in several sizes. */
const isSameOffer = (a: UpsellOffer, b: UpsellOffer) =>
  a.itemCode === b.itemCode && a.subItemCode === b.subItemCode

export function UpsellGrid({
  t,
  items,
  showProductInformation,
  onContinue,
  onSkip,
  onPressInfo,
  ...contexts
}: Props) {
  const styles = useStyles()
  // Kept in the order of the presses, which `onContinue` promises to its caller.
  const [chosen, setChosen] = useState<UpsellOffer[]>([])

  // Adds an offer that is absent and removes one that is present: A pressed in [A, B] leaves [B],
  // and pressed again gives [B, A]. The updater form lets quick presses build on each other.
  const toggle = (item: UpsellOffer) => setChosen((offers) => xorWith(offers, [item], isSameOffer))

  // `chosen` is the list of this render, so emptying the state does not touch what the parent
  // receives. The reset matters if the grid stays mounted, as the old choice would still be
  // ticked.
  function addChosen() {
    onContinue(chosen)
    setChosen([])
  }

  function skip() {
    setChosen([])
    onSkip()
  }

  // Cards are keyed by position because the same product may come from two offers and its codes
  // would then repeat. Such twins count as one offer, so pressing either ticks both. The add
  // button needs a choice, so a press on it does not send an empty list.
  return (
    <View style={styles.grid}>
      <ScrollView contentContainerStyle={styles.cards}>
        {items.map((item, index) => (
          <UpsellCard
            key={index}
            {...contexts}
            item={item}
            isSelected={chosen.some((offer) => isSameOffer(offer, item))}
            handleOnSelect={toggle}
          />
        ))}
      </ScrollView>
      <View style={styles.bottom}>
        {showProductInformation && (
          <Pressable role="link" onPress={onPressInfo} style={styles.information}>
            <Text style={styles.taxNote}>
              {t('VATHardupsell', { defaultValue: 'Preise inkl. gesetzlicher MwSt.' })}
            </Text>
            <Text style={styles.link}>
              {t('InlineUpsellProductInformation', { defaultValue: 'Product Information' })}
            </Text>
          </Pressable>
        )}
        {chosen.length > 0 && (
          <Button
            trackingId="upsell-grid.add"
            type="primary"
            size="medium"
            label={t('AddButtonHardUpsell', { defaultValue: 'Add to My Order' })}
            onPress={addChosen}
          />
        )}
        <Button
          trackingId="upsell-grid.skip"
          type="secondary"
          size="medium"
          label={t('SkipButtonHardUpsell', { defaultValue: 'Skip' })}
          onPress={skip}
        />
      </View>
    </View>
  )
}

/**
 * The grid fills its parent, so the cards scroll while the bar with the buttons stays in place.
 */
const useStyles = createUseStyles(({ colors, size, text }) => ({
  grid: { backgroundColor: colors.fill.secondary, flex: 1 },
  cards: { gap: size[200], padding: size[400] },
  bottom: { backgroundColor: colors.fill.overlay, gap: size[200], padding: size[400] },
  information: { alignItems: 'center', gap: size[100], paddingBottom: size[100] },
  taxNote: { ...text.label.sm.demi, color: colors.content.secondary },
  link: { ...text.label.sm.demi, color: colors.content.info },
}))
