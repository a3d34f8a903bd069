/*
 * Draws one row of a category's list, either a title or a set of cards side by side. The list
 * recycles rows by the same type that is tested here, so titles and cards do not take over each
 * other's views. A voucher card needs one callback from the context, while a product card receives
 * all of it.
 */
import { Text, View } from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import type { CardContext } from '../cards/CardContext'
import { MenuProductCard } from '../cards/MenuProductCard'
import { MenuVoucherCard } from '../cards/MenuVoucherCard'
import type { MenuRow } from './formatMenuItems'

type Props = { row: MenuRow; context: CardContext }

export function CategoryRow({ row, context }: Props) {
  const styles = useStyles()

  if (row.type === 'title') {
    return (
      <Text role="heading" aria-label={row.desc} numberOfLines={2} style={styles.title}>
        {row.desc}
      </Text>
    )
  }

  // Keyed by column, not by product: a recycled row then reuses its cards' views.
  return (
    <View style={styles.cards}>
      {row.records.map((record, column) =>
        record.type === 'Voucher' ? (
          <MenuVoucherCard key={column} voucher={record} onAddVoucher={context.onAddVoucher} />
        ) : (
          <MenuProductCard key={column} product={record} {...context} />
        ),
      )}
    </View>
  )
}

/**
 * With the space put between the cards, a pair stands at the two outer edges, and a card alone in
 * its row stays at the start.
 */
const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  title: {
    ...textStyle(fontSizes.heading, 'semibold').text,
    color: colours.black,
    paddingBottom: spacing.small,
    paddingHorizontal: spacing.large,
    paddingTop: spacing.extraLarge,
  },
  cards: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.small,
  },
}))
