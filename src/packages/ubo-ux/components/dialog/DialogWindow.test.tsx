/*
 * Runs one suite against both `Modal` and `Sheet` to hold them to the same behaviour: paired open
 * and close reports, press reports, background presses, keyboard avoidance and footer choices.
 * `renderReporting` returns a list that goes on filling after the render, so the tests read it
 * once the interactions are done.
 */
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native'
import {
  DeviceEventEmitter,
  KeyboardAvoidingView,
  Modal as SystemModal,
  StyleSheet,
  Text,
  View,
} from 'react-native'
import { SafeAreaProvider } from '#/platform/safe-area'
import { renderReporting } from '#test/renderReporting'
import { Modal } from '../modal/Modal'
import { Sheet } from '../sheet/Sheet'

describe.each([
  ['Modal', Modal],
  ['Sheet', Sheet],
])('%s', (name, Dialog) => {
  const OPEN = 'ui_modal_open terms'
  const CLOSE = 'ui_modal_close terms'

  // Each row gives the successive values of `visible` and the reports expected after unmounting.
  // For true, false, true the mount opens, false closes, true opens again and the unmount closes.
  test.each([
    [
      [undefined, undefined],
      [OPEN, CLOSE],
    ],
    [[false], []],
    [
      [true, false, true],
      [OPEN, CLOSE, OPEN, CLOSE],
    ],
  ])('pairs its open and close reports as visible goes through %j', ([first, ...later], expected) => {
    const reports = renderReporting(<Dialog trackingId="terms" visible={first} />)
    // The title changes as well, so the row that stays undefined shows that a redraw alone reports
    // nothing.
    later.forEach((visible) =>
      screen.rerender(<Dialog trackingId="terms" visible={visible} title="Redrawn" />),
    )
    // A dialog that is still showing must report its close here; the last CLOSE of a row comes
    // from this step.
    screen.unmount()

    expect(reports).toEqual(expected)
  })

  test('reports its buttons under its own id, unless a button brings one', async () => {
    const reports = renderReporting(
      <Dialog
        trackingId="terms"
        testID="dialog"
        onBack={jest.fn()}
        onClose={jest.fn()}
        primaryButtonProps={{ label: 'Accept' }}
        secondaryButtonProps={{ label: 'Decline', trackingId: 'decline' }}
      />,
    )
    await userEvent.press(screen.getByTestId('dialog.back-button'))
    await userEvent.press(screen.getByTestId('dialog.close-button'))
    await userEvent.press(screen.getByRole('button', { name: 'Accept' }))
    await userEvent.press(screen.getByRole('button', { name: 'Decline' }))

    // The slice drops the open report. 'decline' replaces the default id entirely, without the
    // 'terms' prefix.
    expect(reports.slice(1)).toEqual([
      'ui_press terms.back ButtonIcon',
      'ui_press terms.close ButtonIcon',
      'ui_press terms.primary_action Button',
      'ui_press decline Button',
    ])
  })

  test('the scrim and the back key call onBackgroundPress alone', () => {
    const onBackgroundPress = jest.fn()
    const onClose = jest.fn()
    const reports = renderReporting(
      <Dialog trackingId="terms" onBackgroundPress={onBackgroundPress} onClose={onClose} />,
    )

    // The scrim has neither role nor text to find it by.
    fireEvent.press(screen.UNSAFE_getByProps({ trackingId: 'terms.press-backdrop' }).findByType(View))
    fireEvent(screen.UNSAFE_getByType(SystemModal), 'requestClose')

    // One call comes from the scrim and one from `requestClose`.
    expect(onBackgroundPress).toHaveBeenCalledTimes(2)
    expect(onClose).not.toHaveBeenCalled()
    expect(reports).toContain(`ui_press terms.press-backdrop ${name}`)
  })

  test('ends above the keyboard, and measures its insets there', async () => {
    renderReporting(<Dialog trackingId="terms" />)
    // A function, so that the assertion after the keyboard event reads the current style.
    const frame = () => screen.UNSAFE_getByType(KeyboardAvoidingView).findByType(View)
    expect(frame().findAllByType(SafeAreaProvider)).toHaveLength(1)
    const layout = { x: 0, y: 0, width: 390, height: 844 }

    // The layout has to come first, because the padding is the overlap of frame and keyboard: the
    // frame ends at 844 and the keyboard starts at 544, which leaves 300. The awaited promise
    // gives the view's asynchronous handlers time to finish.
    await act(async () => {
      fireEvent(frame(), 'layout', { nativeEvent: { layout }, persist: jest.fn() })
      DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 544, height: 300 } })
      await Promise.resolve()
    })

    expect(StyleSheet.flatten(frame().props.style)).toMatchObject({ paddingBottom: 300 })
  })

  test.each([{ footerType: 'none' as const }, { footerComponent: <Text>Own footer</Text> }])(
    'leaves the footer buttons out (%#)',
    (footer) => {
      // The primary button is passed in both rows, so its absence shows that the footer setting
      // wins.
      renderReporting(<Dialog trackingId="terms" primaryButtonProps={{ label: 'Accept' }} {...footer} />)
      expect(screen.queryByRole('button')).toBeNull()
    },
  )
})
