import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { Picker } from '#/components/pickers/Picker'
import { useConfig, useCountryConfig } from '#/services/market/ConfigContext'

const MARKETS = [
  { label: 'AUSTRALIA', value: 'AU' },
  { label: 'BELGIUM', value: 'BE' },
  { label: 'FRANCE', value: 'FR' },
  { label: 'GERMANY', value: 'DE' },
  { label: 'NETHERLANDS', value: 'NL' },
  { label: 'NEW ZEALAND', value: 'NZ' },
  { label: 'JAPAN', value: 'JP' },
  { label: 'SINGAPORE', value: 'SG' },
  { label: 'MALAYSIA', value: 'MY' },
  { label: 'TAIWAN', value: 'TW' },
]

export function MarketCard() {
  const { changeCountry } = useConfig()
  const { COUNTRY } = useCountryConfig()

  return (
    <CollapsableTitledCard primaryTitle="Country" secondaryTitle={COUNTRY} startCollapsed testID="more-scene">
      <Picker
        items={MARKETS}
        selectedValue={COUNTRY}
        onValueChange={changeCountry}
        accessibilityLabel="Market"
      />
    </CollapsableTitledCard>
  )
}
