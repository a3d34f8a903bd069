import { useMarketConfiguration } from '../contexts/AddressFeatureContext'
import { splitSettingIntoMultipleValues } from '../core/addressText'
import { convertToBoolean, convertToNumber, convertToString, getProperty } from './configValues'

/** Reads the market's settings one key at a time. A missing or malformed value reads as none. */
export function useCountryConfig() {
  const config = useMarketConfiguration()
  const getConfigValueAsString = (key: string) => convertToString(getProperty(config, key))

  return {
    getConfigValueAsString,
    getConfigValueAsNumber: (key: string) => convertToNumber(getProperty(config, key)),
    getConfigValueAsBoolean: (key: string) => convertToBoolean(getProperty(config, key)),
    getConfigValueAsMultipleStringValues: (key: string) => {
      const text = getConfigValueAsString(key)
      return text === undefined ? undefined : splitSettingIntoMultipleValues(text)
    },
  }
}
