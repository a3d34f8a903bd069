import { screen } from '@testing-library/react-native'
import { useLayoutEffect } from 'react'
import { View } from 'react-native'
import { renderInApp } from './renderInApp'

/** Runs a hook on a screen of the app. `result()` gives what it returned last. */
export async function renderHookInApp<Result>(
  useSubject: () => Result,
  options?: Parameters<typeof renderInApp>[1],
) {
  let latest: Result

  function Probe({ onResult }: { onResult: (result: Result) => void }) {
    'use no memo' // The compiler cannot follow a hook that is passed in.
    const result = useSubject()
    useLayoutEffect(() => onResult(result))
    return <View testID="hook-probe" />
  }

  const app = await renderInApp(<Probe onResult={(result) => void (latest = result)} />, options)
  await screen.findByTestId('hook-probe')
  return { ...app, result: () => latest }
}
