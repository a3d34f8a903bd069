/*
 * Chooses what stands in the place of search results: a spinner while loading, the children once
 * there is data, otherwise a message that is both spoken and shown. The order of the checks
 * decides, so loading hides data already held, and data wins over an error. An empty, successful
 * search is also reported to analytics, from an effect.
 */
import { useEffect, useEffectEvent, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, Text } from 'react-native'
import { Spinner } from '#/components/notices/Spinner'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import { colours } from '#/theme/colours'
import { fontSizeScale, textStyle } from '#/theme/typography'
import type { ManualDeliveryAddress } from '../form/addressForm'

type Props = {
  data: readonly unknown[]
  loading: boolean
  hasError: boolean
  /** What was searched for, reported when nothing is found. */
  rawAddress?: ManualDeliveryAddress
  children: ReactNode
}

export function SearchResultsContainer({ data, loading, hasError, rawAddress, children }: Props) {
  const { t } = useTranslation('delivery-address')
  const { reportFallBackAddressSearchNoAddressFound } = useReportAutoCompleteDelivery()

  const foundNothing = !loading && !hasError && data.length === 0
  // Reads `rawAddress` at the moment of reporting, so a new address object does not fire the
  // effect again. Only `foundNothing` turning true does, which means a second empty search is
  // reported once loading has come between.
  const reportNothingFound = useEffectEvent(() => reportFallBackAddressSearchNoAddressFound(rawAddress ?? {}))
  useEffect(() => {
    if (foundNothing) reportNothingFound()
  }, [foundNothing])

  if (loading) return <Spinner testID="search-results-handler.loading" size="large" style={styles.spaced} />
  if (data.length > 0) return children

  const message = t(hasError ? 'ErrorPleaseTryAgain' : 'NoPostCodeFoundMessage')
  return (
    <>
      <SpokenMessage texts={[message]} />
      <Text
        testID="search-results-handler.error-or-empty-message"
        role="alert"
        aria-label={message}
        style={[styles.spaced, styles.message]}
      >
        {message}
      </Text>
    </>
  )
}

const styles = StyleSheet.create({
  spaced: { margin: 32 },
  message: { ...textStyle(fontSizeScale.xl, 'black').text, color: colours.darkGrey, textAlign: 'center' },
})
