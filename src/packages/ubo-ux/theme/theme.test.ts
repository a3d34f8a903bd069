import { baseTheme, buildTheme } from './theme'

test('a scaled theme resizes everything that comes from the size scale', () => {
  const { size, borders, shadows, text, config } = buildTheme(2)

  expect([size[400], size[4100], size.getSize(9500), config.uiScale]).toEqual([32, 336, 760, 2])
  expect([borders.width.thin, borders.radius.sm]).toEqual([2, 16])
  expect(shadows.inverted.md).toMatchObject({ shadowOffset: { height: -8 }, shadowRadius: 24 })
  expect(text.label.md.demi).toMatchObject({ fontSize: 32, lineHeight: 36 })
})

test('scaling leaves round corners, font compensation and the base theme alone', () => {
  const { borders, text } = buildTheme(2)

  expect(borders.radius.full).toBe(9999)
  expect(text.label.md.demi).toMatchObject({ paddingTop: 4, marginTop: -2, marginBottom: -2 })
  expect(text.body.md.book).not.toHaveProperty('paddingTop')
  expect(baseTheme.size[400]).toBe(16)
})
