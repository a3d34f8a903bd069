import { screen, userEvent } from '@testing-library/react-native'
import { renderReporting } from '#test/renderReporting'
import { TopBarAction } from './TopBarAction'
import { TopBarDefault } from './TopBarDefault'
import { TopBarOrder } from './TopBarOrder'
import { TopBarPage } from './TopBarPage'
import { TopBarProduct } from './TopBarProduct'
import { TopBarService } from './TopBarService'

const press = jest.fn()
const ids = { trackingId: 'bar', testID: 'test' }
const BACK = ['back', 'test.back-button', 'bar.back']

test.each([
  ['a page bar', <TopBarPage key="bar" {...ids} onBack={press} />, [BACK]],
  [
    'an action bar',
    <TopBarAction key="bar" {...ids} actionLabel="New" />,
    [['New', 'test.action-button', 'bar.action']],
  ],
  [
    'a service bar',
    <TopBarService key="bar" {...ids} onUser={press} />,
    [BACK, ['login', 'test.account-button', 'bar.action-account']],
  ],
  [
    'an order bar',
    <TopBarOrder
      key="bar"
      trackingId="bar"
      serviceLabel="Delivery"
      scheduleLabel="Now"
      locationLabel="1 Basil Lane"
      onPressService={press}
      onUser={press}
      isUserSignedIn
    />,
    [
      ['Delivery Now, 1 Basil Lane', undefined, 'bar.select-service'],
      ['logout', 'bar.account-button', 'bar.action-account'],
    ],
  ],
  ['an order bar without handlers', <TopBarOrder key="bar" trackingId="bar" serviceLabel="Delivery" />, []],
  [
    'a product bar',
    <TopBarProduct key="bar" trackingId="bar" />,
    [['close', 'bar.close-button', 'bar.close']],
  ],
  [
    'the default bar, signed out',
    <TopBarDefault key="bar" {...ids} signInLabel="In" signUpLabel="Up" onUser={press} />,
    [
      ['In', 'test.signin-button', 'bar.signin'],
      ['Up', 'test.signup-button', 'bar.signup'],
    ],
  ],
  [
    'the default bar, signed in',
    <TopBarDefault key="bar" trackingId="bar" isUserSignedIn onSignIn={press} onSignUp={press} />,
    [['logout', undefined, 'bar.action-account']],
  ],
  ['the default bar with one sign handler', <TopBarDefault key="bar" {...ids} onSignIn={press} />, []],
])('the names, test ids and tracking ids of the buttons of %s', async (_, bar, expected) => {
  const reports = renderReporting(bar)
  const found = []
  for (const button of screen.queryAllByRole('button')) {
    await userEvent.press(button)
    found.push([button.props.accessibilityLabel, button.props.testID, reports.at(-1)?.split(' ')[1]])
  }

  expect(found).toEqual(expected)
})
