import { act, fireEvent, renderHook, screen } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { baseTheme, OverlayProvider, ThemeProvider } from '#/packages/ubo-ux'
import { SafeAreaProvider } from '#/platform/safe-area'
import { useSnackbar } from './SnackbarContext'
import { SnackbarProvider } from './SnackbarProvider'

function wrapper({ children }: PropsWithChildren) {
  return (
    <SafeAreaProvider>
      <ThemeProvider theme={baseTheme}>
        <OverlayProvider>
          <SnackbarProvider>{children}</SnackbarProvider>
        </OverlayProvider>
      </ThemeProvider>
    </SafeAreaProvider>
  )
}

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a new message replaces the last and gets four seconds of its own', () => {
  const { result } = renderHook(useSnackbar, { wrapper })
  const snackbar = result.current

  act(() => snackbar.showSnackbar({ message: 'Voucher added' }))
  wait(1000)
  act(() => snackbar.showSnackbar({ message: 'Voucher not found', type: 'error' }))
  expect(screen.queryByText('Voucher added')).toBeNull()

  wait(3999)
  expect(screen.getByText('Voucher not found')).toBeTruthy()
  wait(1)
  expect(screen.queryByText('Voucher not found')).toBeNull()
  expect(result.current).toBe(snackbar)
})

test('the close button hides the bar at once', () => {
  const { result } = renderHook(useSnackbar, { wrapper })
  act(() => result.current.showSnackbar({ message: 'Signed in' }))

  fireEvent.press(screen.getByRole('button', { name: /close/i }))
  expect(screen.queryByText('Signed in')).toBeNull()
})
