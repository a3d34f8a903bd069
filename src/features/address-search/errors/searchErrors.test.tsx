/*
 * Checks the way from a search state to a visible error: which card a code gets, which code a
 * state yields on a search card and beside a correction form, and how long a completed search
 * stays without an error.
 */
import { screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { renderHookInApp } from '#test/renderHookInApp'
import { renderInApp } from '#test/renderInApp'
import { useErrorCode } from '../unrouted/errors/useErrorCode'
import { AddressSearchErrors } from './AddressSearchErrors'
import type { SearchState } from './searchFaults'
import { useAddressSearchError } from './useAddressSearchError'

const MANUAL = 'Enter address manually'
/**
 * Just long enough to be judged: these 25 characters can be a search without results, while
 * `LONG.slice(1)` with 24 counts as unfinished.
 */
const LONG = 'x'.repeat(25)

// Matching ignores letter case, so two of the codes are written in altered case. The first also
// has a second colon, and only the part between the colons may reach the text. An undefined button
// means the card must have none.
test.each([
  ['invalidgoogleaddresscomponent:Street Number:more', 'Delivery', /includes street number\.$/, MANUAL],
  ['NoClosestGeoCodedLocation', 'Pickup', 'No Address Found', undefined],
  ['UNSAFEAREA', 'Delivery', "We don't deliver there yet", 'Pick up instead'],
  ['NoResultsPickup', 'Pickup', "We can't find that address", undefined],
  ['GraphErrorPickup', 'Pickup', 'Something went wrong', 'Try again'],
  ['GraphErrorDelivery', 'Delivery', 'Something went wrong', MANUAL],
] as const)('the card for %s', async (errorCode, serviceMethod, text, button) => {
  await renderInApp(
    <AddressSearchErrors
      testID="errors"
      errorCode={errorCode}
      serviceMethod={serviceMethod}
      onRetry={jest.fn()}
    />,
  )

  expect(await screen.findByText(text)).toBeVisible()
  // Without a name the query matches buttons of any name, so a length of 0 proves that there is
  // none at all.
  expect(screen.queryAllByRole('button', { name: button })).toHaveLength(button ? 1 : 0)
})

/**
 * Two faults at once, which makes the order of the rules visible: the card names the incomplete
 * address, the form the refused delivery.
 */
const REFUSED_AND_INCOMPLETE = {
  storeDetails: { errorCode: 'OutOfDeliveryArea' },
  autoCompleteError: { isValid: false, reason: 'Suburb' },
} as const

// Each row holds a state, the code on the card and the code beside the form. The fourth has no
// outcome yet and so no fault; the last has predictions, which silence even a failed request.
test.each<[Partial<SearchState>, ...(string | undefined)[]]>([
  [REFUSED_AND_INCOMPLETE, 'InvalidGoogleAddressComponent:Suburb', 'OutOfDeliveryArea'],
  [{ storeDetailsServerError: { message: 'down' }, formError: 'Form' }, 'GraphErrorDelivery', 'Form'],
  [{ input: LONG.slice(1), outcome: 'answered' }, undefined, undefined],
  [{ input: LONG, type: 'Pickup' }, undefined, undefined],
  [{ input: LONG, type: 'Pickup', outcome: 'answered' }, 'NoResultsPickup', 'NoResultsPickup'],
  [{ input: LONG, type: 'Pickup', outcome: 'failed' }, 'GraphErrorPickup', 'GraphErrorPickup'],
  [{ input: LONG, outcome: 'failed' }, 'GraphErrorDelivery', 'GraphErrorDelivery'],
  [{ input: LONG, outcome: 'failed', predictions: [{ uid: 0 }] }, undefined, undefined],
])('%j is %s on a search card and %s beside a correction form', async (state, onCard, besideForm) => {
  // Rows are for delivery unless they set a `type`, which wins because the state is spread last.
  const search = { type: 'Delivery', ...state } as const
  const { result } = await renderHookInApp(() => [useAddressSearchError(search), useErrorCode(search)])
  expect(result()).toEqual([onCard, besideForm])
})

test('a completed search does not become one without results until the search itself changes', async () => {
  const Code = (search: Partial<SearchState>) => (
    <Text>{useErrorCode({ type: 'Delivery', outcome: 'answered', ...search }) ?? 'none'}</Text>
  )
  // The next render drops `searchIsCompleted` but keeps the input, so the rules do not run again
  // and the text stays "none". One more character changes the input, and the rules then run
  // without the flag.
  const { rerender } = await renderInApp(<Code input={LONG} searchIsCompleted />)

  rerender(<Code input={LONG} />)
  expect(await screen.findByText('none')).toBeVisible()
  rerender(<Code input={`${LONG}x`} />)
  expect(screen.getByText('NoResultsDelivery')).toBeVisible()
})
