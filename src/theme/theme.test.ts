import { renderHook } from '@testing-library/react-native'
import { addColorHexAlpha } from './colours'
import { createUseThemedStyles } from './createUseThemedStyles'

test.each([
  [undefined, 'FF'],
  [0.01, '03'],
  [0.5, '80'],
  [1.7, 'FF'],
  [-0.3, '00'],
])('an opacity of %s appends %s', (alpha, byte) =>
  expect(addColorHexAlpha('#c8c7cc', alpha)).toBe(`#c8c7cc${byte}`),
)

test('styles are rebuilt only when the value of a prop changes', () => {
  const useStyles = createUseThemedStyles((_theme, { top }: { top: number }) => ({ box: { top } }))
  const { result, rerender } = renderHook(useStyles, { initialProps: { top: 1 } })
  const first = result.current

  rerender({ top: 1 })
  expect(result.current).toBe(first)
  rerender({ top: 2 })
  expect(result.current.box.top).toBe(2)
})
