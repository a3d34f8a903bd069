/*
 * Shows three slices of the stored state as indented JSON, each in a collapsed card inside one
 * outer card. The values come from selector hooks, so the text follows the store while the card is
 * mounted.
 */
import { Text } from 'react-native'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { useAppSelector } from '#/state/hooks'
import { selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { searchAddressSelector } from '#/state/selectors/customerSelectors'
import { textStyle } from '#/theme/typography'

const JSON_STYLE = textStyle(13).text

/** The parts of the stored state that decide where an order goes. */
export function StateCard() {
  // Each key serves as card title, React key and test ID, so the keys must stay unique.
  // JSON.stringify leaves out undefined properties, hence the nulls: a missing search address
  // shows as null instead of an empty object.
  const slices = {
    basketReducer: { selectedDeliveryAddress: useAppSelector(selectSelectedDeliveryAddress) ?? null },
    customerReducer: { searchAddress: useAppSelector(searchAddressSelector) ?? null },
    lastOrderDetailsReducer: useAppSelector((state) => state.lastOrderDetailsReducer),
  }

  return (
    <CollapsableTitledCard primaryTitle="Stored State" startCollapsed testID="stored-state">
      {Object.entries(slices).map(([name, content]) => (
        <CollapsableTitledCard key={name} primaryTitle={name} startCollapsed testID={name}>
          <Text selectable style={JSON_STYLE}>
            {JSON.stringify(content, null, 2)}
          </Text>
        </CollapsableTitledCard>
      ))}
    </CollapsableTitledCard>
  )
}
