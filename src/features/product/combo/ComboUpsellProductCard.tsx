/*
 * Draws one add-on as a checkbox card with its picture, legends, name, surcharge and tick box. It
 * keeps no state: a press calls onSelected, and the new isSelected comes back with the item. That
 * value drives the colours, the tick, the spoken state and the test id of the box.
 */
import { Image } from 'expo-image'
import { Pressable, View } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StandardText } from '#/components/text/StandardText'
import { accessibilityLabelGenerator } from '#/ordering/menu/shortTexts'
import { addColorHexAlpha } from '#/theme/colours'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { ProductCardLegend } from '../ProductCardLegend'
import type { ComboItem } from './useComboUpsellItems'

type Props = { offerItem: ComboItem & { isSelected: boolean }; onSelected: () => void; testID: string }

export function ComboUpsellProductCard({ offerItem, onSelected, testID }: Props) {
  const { id, name, price, image, legends, isSelected } = offerItem
  const styles = useStyles({ isSelected })
  // A missing or empty price passes through, so no bare plus sign appears. A price of '2.50'
  // becomes '+ 2.50'.
  const surcharge = price && `+ ${price}`

  // The whole card is the touch target and one checkbox to a screen reader, so its label joins the
  // name and surcharge, while the picture has an empty label. An empty image url becomes
  // undefined, which means no source.
  return (
    <Pressable
      testID={`${testID}.card`}
      role="checkbox"
      aria-checked={isSelected}
      aria-label={accessibilityLabelGenerator([name, surcharge])}
      onPress={() => onSelected()}
      style={styles.card}
    >
      <View>
        <Image
          testID={`${testID}.image`}
          source={image?.url || undefined}
          accessibilityLabel=""
          style={styles.picture}
        />
        <View style={styles.legends}>
          <ProductCardLegend
            testID={`${testID}.${id}.legends`}
            legends={legends}
            legendStyle={styles.legend}
          />
        </View>
      </View>
      <View testID={`${testID}.text-container`} style={styles.texts}>
        <StandardText testID={`${testID}.title`} text={name} fontSize="14" weight="600" maxLines={2} />
        <StandardText
          testID={`${testID}.price`}
          text={surcharge}
          fontSize="12"
          maxLines={2}
          style={styles.price}
        />
      </View>
      <View testID={`${testID}.checkbox-${isSelected ? 'select' : 'deselect'}`} style={styles.tick}>
        {isSelected && <StaticSvgIcon name="checkmark" width={18} height={18} isUnstyled />}
      </View>
    </Pressable>
  )
}

const useStyles = createUseThemedStyles(({ colours, spacing }, { isSelected }: { isSelected: boolean }) => {
  // A selected card ignores alpha and takes the full active colour. Otherwise the border colour is
  // faded, to 0.4 for the card and 0.8 for the tick box.
  const outline = (alpha: number) =>
    isSelected ? colours.activeColor : addColorHexAlpha(colours.flatListItemBorderColor, alpha)

  // The tick box is positioned outside the flow and takes 28 from the right edge, 8 of offset and
  // 20 of width. The texts' right margin of 30 keeps long names from running under it. The borders
  // are 1 wide in both states, so ticking moves nothing.
  return {
    card: { borderColor: outline(0.4), borderRadius: 12, borderWidth: 1, flexDirection: 'row' },
    picture: { borderRadius: 12, height: 80, width: 120 },
    legends: { bottom: 2, left: 2, position: 'absolute' },
    legend: { height: 20, width: 20 },
    texts: {
      flex: 1,
      gap: spacing.extraSmall,
      justifyContent: 'center',
      marginLeft: spacing.large,
      marginRight: 30,
    },
    price: { color: '#6e6e6e' },
    tick: {
      alignItems: 'center',
      backgroundColor: isSelected ? colours.activeColor : undefined,
      borderColor: outline(0.8),
      borderRadius: 10,
      borderWidth: 1,
      height: 20,
      justifyContent: 'center',
      position: 'absolute',
      right: 8,
      top: 8,
      width: 20,
    },
  }
})
