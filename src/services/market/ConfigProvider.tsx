import { useEffect, useState, type PropsWithChildren } from 'react'
import { configurationFile } from '#/platform/configuration-file'
import type { CountryConfigs } from '#/platform/configuration-file/schema'
import { errorMessage } from '#/services/errors/errorMessage'
import { ConfigContext } from './ConfigContext'
import { ConfigurationError } from './ConfigurationError'
import { setAllConfigs } from './currentMarket'
import { decideMarket, rememberMarket } from './marketChoice'

type Market =
  | { status: 'loading' }
  | { status: 'unreadable'; detail: string }
  | { status: 'ready'; countryConfigs: CountryConfigs; country: string | null }

type Props = PropsWithChildren<{
  /** Called when the customer leaves one market for another, before the new one takes effect. */
  onLeaveMarket: () => void
}>

async function loadMarket(): Promise<Market> {
  try {
    const countryConfigs = await configurationFile.read()
    setAllConfigs(countryConfigs)
    const country = await decideMarket(countryConfigs)
    if (country !== null) rememberMarket(country)
    return { status: 'ready', countryConfigs, country }
  } catch (error) {
    return { status: 'unreadable', detail: errorMessage(error) }
  }
}

/** Holds its children back until the configuration file is read and the market decided. */
export function ConfigProvider({ onLeaveMarket, children }: Props) {
  const [market, setMarket] = useState<Market>({ status: 'loading' })

  useEffect(() => {
    void loadMarket().then(setMarket)
  }, [])

  if (market.status === 'loading') return null
  if (market.status === 'unreadable') return <ConfigurationError detail={market.detail} />

  const { countryConfigs, country } = market
  const changeCountry = (code: string) => {
    if (country !== null && country !== code) onLeaveMarket()
    rememberMarket(code)
    setMarket({ ...market, country: code })
  }
  return <ConfigContext value={{ countryConfigs, country, changeCountry }}>{children}</ConfigContext>
}
