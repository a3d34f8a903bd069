import { basketBadge } from './basketBadge'

test.each([
  [0, undefined],
  [99, '99'],
  [100, '99+'],
])('%i items show the badge %s', (itemCount, badge) => expect(basketBadge(itemCount)).toBe(badge))
