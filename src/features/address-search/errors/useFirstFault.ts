import { useEffect, useEffectEvent, useState } from 'react'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAdjustOnChange } from '../useAdjustOnChange'
import type { Fault, FaultRule, SearchState } from './searchFaults'
import { useCharacterLimit } from './useCharacterLimit'

/** The code of the first rule that finds fault with a search, reported each time it is worked out. */
export function useFirstFault(rules: readonly FaultRule[], search: SearchState): string | undefined {
  const reporter = useReportAutoCompleteDelivery()
  const characterLimit = useCharacterLimit()
  const hidesNoResults = useFeatureBool('AutoCompleteDeliveryHideMaxCharacterError')
  const [fault, setFault] = useState<Fault>()

  // Only news of the search itself counts. A switch from map to list, say, must not turn the text of an
  // address already taken into a search without results.
  const { formError, storeDetailsServerError, storeDetails, autoCompleteError } = search
  const { predictions, outcome, input } = search
  useAdjustOnChange(
    [formError, storeDetailsServerError, storeDetails, autoCompleteError, predictions, outcome, input],
    () => setFault(rules.map((rule) => rule(search, { characterLimit, hidesNoResults })).find(Boolean)),
  )

  const report = useEffectEvent(() => fault?.report?.(reporter))
  useEffect(() => report(), [fault])

  return fault?.code
}
