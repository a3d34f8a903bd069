import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { Picker } from '#/components/pickers/Picker'
import type { MarketCode } from '#/platform/settings/marketCodes'
import { useConfig, useCountryConfig } from '#/services/market/ConfigContext'

const NAMES: Record<MarketCode, string> = {
  AU: 'AUSTRALIA',
  BE: 'BELGIUM',
  FR: 'FRANCE',
  DE: 'GERMANY',
  NL: 'NETHERLANDS',
  NZ: 'NEW ZEALAND',
  JP: 'JAPAN',
  SG: 'SINGAPORE',
  MY: 'MALAYSIA',
  TW: 'TAIWAN',
}

const MARKETS = Object.entries(NAMES).map(([value, label]) => ({ label, value }))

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
