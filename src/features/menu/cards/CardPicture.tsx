/*
 * Draws the picture at the top of a menu card and lays an edit label and the product's legends
 * over it. The label sits at the top right and the legends at the bottom right, both placed
 * absolutely, so neither takes room in the layout. The picture has a fixed height, so the texts
 * below it do not move when it loads.
 */
import { Image } from 'expo-image'
import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { ProductCardLegend } from '#/features/product/ProductCardLegend'
import type { MenuLegendOld } from '#/ordering/menu/menuRecords'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'

/**
 * The caller settles showsEditLabel, as it depends on flags and on the kind of card. A missing or
 * empty legends list draws no wrapper at all.
 */
type Props = { name: string; imageUrl: string; legends?: MenuLegendOld[]; showsEditLabel: boolean }

export function CardPicture({ name, imageUrl, legends, showsEditLabel }: Props) {
  const { t } = useTranslation('menu')
  const styles = useStyles()

  return (
    <View>
      <Image
        testID={`${name}.menuCardImage`}
        accessible
        accessibilityLabel={name}
        source={{ uri: imageUrl }}
        // Blanks a recycled card's picture at once, rather than showing the last product until this one loads.
        recyclingKey={imageUrl}
        contentFit="cover"
        style={styles.image}
      />
      {showsEditLabel && (
        <Text testID="menu-card-edit" style={styles.edit}>
          {t('Edit')}
        </Text>
      )}
      {legends && legends.length > 0 && (
        <View testID="image.productcardlegend" style={styles.legends}>
          <ProductCardLegend legends={legends} />
        </View>
      )}
    </View>
  )
}

/**
 * The label needs its hidden overflow, because iOS does not otherwise clip a text's background to
 * its rounded corners.
 */
const useStyles = createUseThemedStyles(({ borderRadius, colours, spacing }) => ({
  image: {
    backgroundColor: colours.sectionBackground,
    borderTopLeftRadius: borderRadius,
    borderTopRightRadius: borderRadius,
    height: 153,
  },
  edit: {
    ...textStyle(13, 'semibold').text,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    borderRadius: 12,
    color: colours.white,
    overflow: 'hidden',
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.extraSmall,
    position: 'absolute',
    right: spacing.medium,
    top: spacing.medium,
  },
  legends: { bottom: spacing.small, position: 'absolute', right: spacing.small },
}))
