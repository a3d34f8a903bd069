/*
 * Draws one upsell offer as a checkbox row. The name and price come from the offer itself, while
 * the picture and the legend icons come from a product query that the card makes with the order
 * context and the offer's item code. The card holds no selection: the parent passes `isSelected`
 * in and gets the whole offer back on a press.
 */
import { useQuery } from '@apollo/client/react'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { productQuery } from '#/graphql/generated/documents'
import type { ProductQueryVariables } from '#/graphql/generated/types'
import { createUseStyles, Icon, useTheme } from '#/packages/ubo-ux'
import type { UpsellOffer } from './upsellOfferFilter'

/**
 * What the cards of one grid share. `orderContext` holds the variables of the product query except
 * the code, which the card adds. `marketContext` completes picture paths and maps legend codes to
 * icons.
 */
export type UpsellContexts = {
  orderContext: Omit<ProductQueryVariables, 'productCode'>
  marketContext: { imageBaseURL: string; legends: Partial<Record<string, { icon: { uri: string } }>> }
}

type Props = UpsellContexts & {
  item: UpsellOffer
  isSelected: boolean
  handleOnSelect: (item: UpsellOffer) => void
}

/**
 * Joins base and path as they are, without adding a slash: "base/" and "a.png" give "base/a.png".
 * A code without an icon gives undefined.
 */
function getLegendIconUri(code: string, { imageBaseURL, legends }: UpsellContexts['marketContext']) {
  const path = legends[code]?.icon.uri
  return path ? imageBaseURL + path : undefined
}

/** The pictures are a nicety: without the product's answer the card still has its name and price. */
export function UpsellCard({ item, isSelected, handleOnSelect, orderContext, marketContext }: Props) {
  const { content } = useTheme().colors
  const styles = useStyles()
  // Undefined until the query has an answer, so everything derived from it below must cope with a
  // missing product.
  const product = useQuery(productQuery, { variables: { ...orderContext, productCode: item.itemCode } }).data
    ?.product

  const picture = product?.media.largeImage?.uri
  // An empty array vanishes in `flatMap`: of the codes A, X and B, where X has no icon, two
  // addresses remain.
  const legendIcons = (product?.legends ?? []).flatMap(
    ({ code }) => getLegendIconUri(code, marketContext) ?? [],
  )

  // The label leaves out an empty name or price, so no stray comma is read. The icon is hidden
  // from screen readers because `aria-checked` already tells the state.
  return (
    <Pressable
      role="checkbox"
      aria-checked={isSelected}
      aria-label={[item.name, item.price].filter(Boolean).join(', ')}
      onPress={() => handleOnSelect(item)}
      style={styles.card}
    >
      <View style={styles.picture}>
        {picture ? (
          <Image
            source={marketContext.imageBaseURL + picture}
            accessibilityLabel=""
            contentFit="cover"
            style={StyleSheet.absoluteFill}
          />
        ) : null}
        {legendIcons.map((uri) => (
          <Image key={uri} source={uri} accessibilityLabel="" style={styles.legend} />
        ))}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={3} style={styles.name}>
          {item.name}
        </Text>
        <Text style={styles.price}>{item.price}</Text>
      </View>
      <Icon
        name={isSelected ? 'check-circle' : 'circle'}
        filled={isSelected}
        color={isSelected ? content.info : content.secondaryInverted}
        size={24}
        accessible={false}
      />
    </Pressable>
  )
}

/**
 * The picture fills its box absolutely and the legends are laid over it along the lower edge.
 * Without `overflow`, the picture would cover the box's rounded corners.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }) => ({
  card: {
    alignItems: 'center',
    backgroundColor: colors.fill.overlay,
    borderRadius: borders.radius.md,
    flexDirection: 'row',
    gap: size[300],
    padding: size[200],
    paddingRight: size[400],
  },
  picture: {
    alignItems: 'flex-end',
    borderRadius: borders.radius.sm,
    flexDirection: 'row',
    gap: size[100],
    height: size[2000],
    overflow: 'hidden',
    padding: size[100],
    width: size[2400],
  },
  legend: { borderRadius: 10, height: 20, width: 20 },
  texts: { flex: 1, gap: size[100] },
  name: { ...text.label.md.demi, color: colors.content.primary },
  price: { ...text.label.xs.demi, color: colors.content.secondary },
}))
