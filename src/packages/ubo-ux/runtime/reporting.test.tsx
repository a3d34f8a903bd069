import { render, screen, userEvent } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { TextInput } from 'react-native'
import {
  ActionList,
  Button,
  Card,
  Checkbox,
  Chip,
  KitLanguageProvider,
  ListItem,
  MenuProductCard,
  MenuVoucherCard,
  Radio,
  ReportingProvider,
  ServiceToggle,
  Tile,
} from '..'
import { useComponentReporting } from './useComponentReporting'

function renderReported(element: ReactElement) {
  const trackEvent = jest.fn()
  render(<ReportingProvider value={{ trackEvent }}>{element}</ReportingProvider>)
  return trackEvent
}

type Control = { trackingId: string; label: string; onPress: () => void; disabled?: boolean }
type Case = [name: string, trackingId: string, component: string, draw: (control: Control) => ReactElement]

const CONTROLS: Case[] = [
  ['button', 'id', 'Button', (control) => <Button {...control} />],
  ['chip', 'id', 'Chip', (control) => <Chip {...control} />],
  ['checkbox', 'id', 'Checkbox', (control) => <Checkbox {...control} />],
  ['radio', 'id', 'Radio', (control) => <Radio {...control} />],
  ['checkbox row', 'id', 'ListItem', (control) => <ListItem {...control} control="checkbox" />],
  [
    'action row',
    'id.action',
    'Button',
    (control) => <ListItem {...control} label="Row" control="action" actionLabel="Go" />,
  ],
  [
    'list entry',
    'id.select-item',
    'ActionListItem',
    ({ onPress, ...entry }) => (
      <ActionList trackingId="id" items={[{ ...entry, key: 'go', onSelect: onPress }]} />
    ),
  ],
  [
    'toggle item',
    'id.select-item',
    'ServiceToggle',
    (control) => <ServiceToggle {...control} items={[{ ...control, itemKey: 'go' }]} />,
  ],
]

const CARDS: Case[] = [
  [
    'product card',
    'id.action-container',
    'MenuProductCard',
    ({ onPress }) => <MenuProductCard trackingId="id" title="Go" size="md" tags={[]} onPress={onPress} />,
  ],
  [
    'product card’s text action',
    'id.action-text',
    'MenuProductCard',
    (action) => (
      <MenuProductCard trackingId="id" title="Pizza" size="md" tags={[]} pressableTextProps={action} />
    ),
  ],
  [
    'voucher card’s button',
    'id.action',
    'Button',
    (action) => <MenuVoucherCard trackingId="id" title="Deal" size="md" buttonProps={action} />,
  ],
]

test.each([...CONTROLS, ...CARDS])(
  'a %s reports its press once, as %s',
  async (_name, trackingId, component, draw) => {
    const onPress = jest.fn()
    const trackEvent = renderReported(draw({ trackingId: 'id', label: 'Go', onPress }))

    await userEvent.press(screen.getByText('Go'))

    expect(onPress).toHaveBeenCalledTimes(1)
    expect(trackEvent.mock.calls).toEqual([['ui_press', { trackingId, component }]])
  },
)

test.each(CONTROLS)('a disabled %s neither acts nor reports', async (_name, _id, _component, draw) => {
  const onPress = jest.fn()
  const trackEvent = renderReported(draw({ trackingId: 'id', label: 'Go', onPress, disabled: true }))

  await userEvent.press(screen.getByText('Go'))

  expect(onPress).not.toHaveBeenCalled()
  expect(trackEvent).not.toHaveBeenCalled()
})

test('a tile hands its metadata on', async () => {
  const trackEvent = renderReported(<Tile trackingId="id" metadata={{ size: 'large' }} onPress={jest.fn()} />)

  await userEvent.press(screen.getByRole('button'))

  expect(trackEvent).toHaveBeenCalledWith('ui_press', {
    trackingId: 'id',
    component: 'Tile',
    metadata: { size: 'large' },
  })
})

test('a field reports each edit once, without what was typed', async () => {
  function Field() {
    return (
      <TextInput
        aria-label="Street"
        {...useComponentReporting({ trackingId: 'street', component: 'TextField' })}
      />
    )
  }
  const trackEvent = renderReported(<Field />)

  await userEvent.type(screen.getByLabelText('Street'), '12 Mill')
  await userEvent.type(screen.getByLabelText('Street'), ' Lane')

  const edit = ['ui_focus', 'ui_change_text', 'ui_blur'].map((name) => [
    name,
    { trackingId: 'street', component: 'TextField' },
  ])
  expect(trackEvent.mock.calls).toEqual([...edit, ...edit])
})

test.each([
  ['fr-BE', 'fermer'],
  ['ms', 'close'],
])('with no reporting provider a control still works, and in %s is called "%s"', async (language, name) => {
  const onClose = jest.fn()
  render(
    <KitLanguageProvider language={language}>
      <Card trackingId="id" onClose={onClose} />
    </KitLanguageProvider>,
  )

  await userEvent.press(screen.getByRole('button', { name }))

  expect(onClose).toHaveBeenCalled()
})
