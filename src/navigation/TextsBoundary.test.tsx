/*
 * Checks that a scene suspended inside the default boundary still has its status bar style set, by
 * the fallback that is drawn in its place.
 */
import { act } from '@testing-library/react-native'
import { use } from 'react'
import { StatusBar } from 'react-native'
import { renderInApp } from '#test/renderInApp'
import { TextsBoundary } from './TextsBoundary'

/**
 * It never settles, so the scene stays suspended for the whole test.
 */
const texts = new Promise<string>(() => {})
const WaitingScene = () => use(texts)

test('the status bar can be read while a screen under bars waits for its texts', async () => {
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle')
  const { rerender } = await renderInApp(null)
  await act(async () =>
    rerender(
      <TextsBoundary>
        <WaitingScene />
      </TextsBoundary>,
    ),
  )
  expect(setBarStyle).toHaveBeenLastCalledWith('dark-content')
})
