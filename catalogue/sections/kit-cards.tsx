/*
 * Shows the kit's product, voucher and portion cards, followed by a closable notice card with
 * Markdown and two price tables. The content is constant and no state is held, so pressing a
 * button here changes nothing on the page. Cards appear in both the md and sm sizes, with
 * different optional props filled in, to show how the layout copes with each.
 */
import noop from 'lodash/noop'
import { StyleSheet, View } from 'react-native'
import {
  Card,
  Markdown,
  MenuProductCard,
  MenuVoucherCard,
  ProductPortionCard,
  TableInfo,
} from '#/packages/ubo-ux'
import { Example } from '../Example'
import { samplePicture } from '../samplePicture'
import type { Section } from '../Section'

/**
 * Spread into the cards that have a picture. The second portion card leaves it out on purpose of
 * contrast, so a card without an image is on show as well.
 */
const PICTURE = { imageUrl: samplePicture, imageAltText: 'A pepperoni pizza' }

/**
 * The lines start at the left margin because indentation inside a template literal becomes part of
 * the text, and Markdown reads four leading spaces as code. The blank lines keep heading text,
 * list and closing paragraph apart.
 */
const NOTICE = `###### Closing your account
This **cannot be undone**. You will lose:

- your saved addresses
- your *unspent* points

Read our [privacy policy](https://example.com/privacy).`

/**
 * The first row has no type and so takes the table's default look. The amounts are plain strings
 * that nothing adds up: 14.00 + 4.00 - 3.00 gives the $15.00 typed in the footer, so change both
 * together.
 */
const ROWS = [
  { leftString: 'Pepperoni', rightString: '$14.00' },
  { leftString: 'Delivery', rightString: '$4.00', type: 'primaryAlt' },
  { leftString: 'Voucher', rightString: '-$3.00', type: 'accent' },
] as const

/**
 * Portion positions count from zero: index 2 of 4 is the card labelled "Third quarter", and index
 * 0 of 2 is the first half. The voucher cards differ in size alone, which makes the two directly
 * comparable.
 */
function MenuCards() {
  return (
    <>
      <Example title="Product card" row>
        <View style={styles.cell}>
          <MenuProductCard
            {...PICTURE}
            trackingId="product"
            size="md"
            title="Pepperoni"
            tags={[samplePicture]}
            prefix="From"
            value="$14"
            suffix="4100 kJ"
            buttonProps={{ label: 'Add', icon: 'add' }}
          />
        </View>
        <View style={styles.cell}>
          <MenuProductCard
            {...PICTURE}
            trackingId="product"
            size="sm"
            title="Double pepperoni"
            tags={[]}
            value="$18"
            promoValue="$15"
            pressableTextProps={{ label: 'Customise' }}
          />
        </View>
      </Example>
      <Example title="Voucher card" row>
        {(['md', 'sm'] as const).map((size) => (
          <View key={size} style={[styles.cell, styles.tall]}>
            <MenuVoucherCard
              {...PICTURE}
              trackingId="voucher"
              size={size}
              title="Two large pizzas"
              subTitle="From $25"
              buttonProps={{ label: 'Add deal' }}
            />
          </View>
        ))}
      </Example>
      <Example title="Portion card" row>
        <View style={[styles.cell, styles.tall]}>
          <ProductPortionCard
            {...PICTURE}
            trackingId="portion"
            size="md"
            portionCount={2}
            portionIndex={0}
            fulfilled
            label="Pepperoni"
            buttonProps={{ label: 'Change' }}
            editIconProps={{ onPress: noop }}
          />
        </View>
        <View style={[styles.cell, styles.tall]}>
          <ProductPortionCard
            trackingId="portion"
            size="sm"
            portionCount={4}
            portionIndex={2}
            label="Third quarter"
            buttonProps={{ label: 'Choose' }}
          />
        </View>
      </Example>
    </>
  )
}

/**
 * Both tables read the same rows; the second has no header or footer and fills every row instead.
 */
function Content() {
  return (
    <>
      <MenuCards />
      <Example title="Card with Markdown">
        <Card trackingId="notice" onClose={noop} style={styles.notice}>
          <Markdown value={NOTICE} />
        </Card>
      </Example>
      <Example title="Table">
        <TableInfo
          size="lg"
          padding
          rows={ROWS}
          header={{ leftString: 'Item', rightString: 'Price' }}
          footer={{ leftString: 'Total', rightString: '$15.00' }}
        />
        <TableInfo size="sm" fillType="all" rows={ROWS} />
      </Example>
    </>
  )
}

/**
 * Cells in a row share its width equally, and flex-start stops a short card from stretching to the
 * height of its neighbour. Voucher and portion cards also get a fixed height of 228.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, alignSelf: 'flex-start' },
  tall: { height: 228 },
  notice: { alignSelf: 'stretch', padding: 16 },
})

export const section: Section = { title: 'Kit: cards and content', Content }
