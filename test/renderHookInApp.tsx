import { screen } from '@testing-library/react-native'
import { Fragment, useLayoutEffect, type ComponentType, type PropsWithChildren } from 'react'
import { View } from 'react-native'
import { renderInApp } from './renderInApp'

type Options = Parameters<typeof renderInApp>[1] & { wrapper?: ComponentType<PropsWithChildren> }

/** Runs a hook on a screen of the app. `result()` gives what it returned last. */
export async function renderHookInApp<Result>(
  useSubject: () => Result,
  { wrapper: Wrapper = Fragment, ...options }: Options = {},
) {
  let latest: Result

  function Probe({ onResult }: { onResult: (result: Result) => void }) {
    'use no memo' // The compiler cannot follow a hook that is passed in.
    const result = useSubject()
    useLayoutEffect(() => onResult(result))
    return <View testID="hook-probe" />
  }

  const app = await renderInApp(
    <Wrapper>
      <Probe onResult={(result) => void (latest = result)} />
    </Wrapper>,
    options,
  )
  await screen.findByTestId('hook-probe', { includeHiddenElements: true })
  return { ...app, result: () => latest }
}
