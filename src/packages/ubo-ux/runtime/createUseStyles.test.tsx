import { renderHook } from '@testing-library/react-native'
import { buildTheme } from '../theme/theme'
import { ThemeProvider } from '../theme/ThemeProvider'
import { createUseStyles } from './createUseStyles'

const useStyles = createUseStyles(({ size }, { columns }: { columns: number }) => ({
  box: { width: size[100] * columns },
}))

test('equal inputs share one record; other inputs and other themes get their own', () => {
  const stylesFor = (columns: number) => renderHook(() => useStyles({ columns })).result.current
  const scaled = renderHook(() => useStyles({ columns: 1 }), {
    wrapper: ({ children }) => <ThemeProvider theme={buildTheme(2)}>{children}</ThemeProvider>,
  })

  expect(stylesFor(1)).toBe(stylesFor(1))
  expect([stylesFor(1), stylesFor(3), scaled.result.current].map(({ box }) => box.width)).toEqual([4, 12, 8])
})

test('nested inputs are never taken for one another', () => {
  const useInsetStyles = createUseStyles((_theme, { insets }: { insets: { top: number } }) => ({
    box: insets,
  }))
  const { result, rerender } = renderHook(useInsetStyles, { initialProps: { insets: { top: 1 } } })

  rerender({ insets: { top: 2 } })

  expect(result.current.box.top).toBe(2)
})
