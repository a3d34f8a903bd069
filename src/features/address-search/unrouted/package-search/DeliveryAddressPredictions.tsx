/*
 * Lists address predictions as rows and can add a fallback search button below them. A tap on a
 * row reports only the id of its address. The props are split in two: three of them steer the
 * drawing, and the rest feeds the hook that makes the fallback button.
 */
import { View } from 'react-native'
import {
  useFallbackSearchComponent,
  type FallbackSearchProps,
} from '#/packages/address-feature/delivery-search/errors/fallbackSearch'
import type { AddressPredictionDisplay } from '#/packages/address-feature/formatting/predictions'
import { PredictionRow } from '../../search-card/PredictionRow'
import { ButtonsContainer } from './ButtonsContainer'

const TEST_ID = 'delivery-address-predictions-results'

type Props = FallbackSearchProps & {
  predictions: readonly AddressPredictionDisplay[]
  showFallbackSearchButton: boolean
  onSelectAddress: (addressId: string) => void
}

export function DeliveryAddressPredictions(props: Props) {
  const { predictions, showFallbackSearchButton, onSelectAddress, ...search } = props
  // Called even when the button is not shown, since hooks must run in the same order on every
  // draw.
  const fallbackButton = useFallbackSearchComponent(search)

  // Only rows after the first have a top border, so three predictions are parted by two lines.
  return (
    <>
      {predictions.map(({ addressId, title, subtitle, icon }, index) => (
        <PredictionRow
          key={addressId}
          listTestID={TEST_ID}
          name={title}
          title={title}
          subtitle={subtitle}
          icon={icon}
          hasTopBorder={index > 0}
          onPress={() => onSelectAddress(addressId)}
        />
      ))}
      {showFallbackSearchButton && (
        <View testID={`${TEST_ID}.wrongAddress`}>
          <ButtonsContainer leftButton={fallbackButton} />
        </View>
      )}
    </>
  )
}
