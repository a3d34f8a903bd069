import type { ReactNode } from 'react'
import { View } from 'react-native'
import { suffixedId } from '#/components/testIds'
import { isOrderBasketProductLine } from '#/ordering/basket/flattenBasket'
import { useFormatPrice } from '../useFormatPrice'
import type { LineProps } from './lineProps'
import { StandardTextMedium } from './StandardTextMedium'
import { useBasketLineStyles } from './useBasketLineStyles'

type Props = LineProps & {
  kind: 'basket' | 'portion'
  title: string
  showsQuantity: boolean
  buttons: ReactNode
  children?: ReactNode
}

/** A line's quantity, name and price, with its details and buttons beneath. */
export function LineFrame(props: Props) {
  const { kind, title, showsQuantity, buttons, children, lineData, basketError, isBundleVoucher, testID } =
    props
  const { productCode, quantity, totalPrice } = lineData
  const styles = useBasketLineStyles()
  const formatPrice = useFormatPrice()
  const price = totalPrice && !basketError && !isBundleVoucher ? formatPrice(totalPrice) : undefined

  return (
    <View
      testID={kind === 'portion' ? 'portionline' : undefined}
      role="group"
      aria-label={title}
      style={styles.line}
    >
      <View testID={suffixedId(testID, '.inner')} style={styles.inner}>
        {showsQuantity && (
          <StandardTextMedium testID={`${productCode}.quantity`} text={`${quantity} x `} weight="bold" />
        )}
        <View style={styles.details}>
          <View testID={suffixedId(testID, `.${kind}.title-and-price`)} style={styles.spread}>
            <StandardTextMedium
              testID={`${productCode}.name`}
              text={title}
              weight="bold"
              style={styles.text}
            />
            <StandardTextMedium testID={`${productCode}.price`} text={price} weight="bold" />
          </View>
          {children}
        </View>
      </View>
      {!isOrderBasketProductLine(lineData) && buttons}
    </View>
  )
}
