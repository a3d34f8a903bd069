/*
 * Drives the voucher field as a customer would and plays the basket by rendering it again with new
 * validation props. What counts is which callbacks receive a code, and whether the field keeps or
 * drops its text after each answer.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { renderInApp } from '#test/renderInApp'
import { isVoucherTextFormatValid } from './useVoucherEntry'
import { VoucherInput } from './VoucherInput'

/**
 * The same three mocks go into every render, so their calls add up over a whole test. Validation
 * props do not: one that an update leaves out is undefined again.
 */
async function showField() {
  const handlers = { onApply: jest.fn(), onWithdraw: jest.fn(), onClear: jest.fn() }
  const { rerender } = await renderInApp(<VoucherInput {...handlers} />)
  const field = await screen.findByPlaceholderText('Enter Voucher Code')

  // Without a code, this submits whatever the field already holds.
  function submit(code?: string) {
    if (code) fireEvent.changeText(field, code)
    fireEvent(field, 'submitEditing')
  }
  const update = (props: ComponentProps<typeof VoucherInput>) =>
    rerender(<VoucherInput {...handlers} {...props} />)

  return { ...handlers, field, submit, update }
}

// The first two codes stand on either side of the limit, with 12 and 13 characters.
test.each([
  ['Abcdef123456', true],
  ['Abcdef1234567', false],
  ['SAVE 20', false],
  ['CAFÉ', false],
])('the code %s is well formed: %s', (code, isValid) => expect(isVoucherTextFormatValid(code)).toBe(isValid))

test('neither an empty nor a malformed code is handed on', async () => {
  const { onApply, submit } = await showField()
  // An empty code passes the format check, which allows zero characters, and is stopped only just
  // before onApply. SAVE-20 fails the check because of its hyphen.
  submit()
  submit('SAVE-20')

  expect(screen.getByText('The voucher SAVE-20 is not accepted by your selected store.')).toBeVisible()
  expect(onApply).not.toHaveBeenCalled()
})

test('a refused code stays, with only the voucher errors, and is retried without clearing them', async () => {
  const { onApply, onClear, field, submit, update } = await showField()
  submit('PICKUP')
  const validationErrors = [
    { code: '1011', message: 'Pickup only' },
    { code: '1030', message: 'Below the minimum' },
  ]
  update({ validationErrors, vouchers: [{ code: 'MEAL' }] })

  expect(screen.getByTestId('voucher-code-errors')).toHaveTextContent('Pickup only')
  expect(field).toHaveDisplayValue('PICKUP')
  submit()
  expect(onApply).toHaveBeenCalledTimes(2)
  // The first submit had no error behind it and called onClear. The refusal then marked the entry,
  // so the retry leaves the messages alone.
  expect(onClear).toHaveBeenCalledTimes(1)
})

test('only the answer that brings its voucher empties the field', async () => {
  const { onApply, field, submit, update } = await showField()
  // Normalising turns the wide digits into plain ones, and both blanks are dropped.
  submit('save ２０ ')
  expect(onApply).toHaveBeenCalledWith('save20')
  const pendingCodes = ['save20']
  const before = [{ code: 'SAVE20' }]
  // Each step lacks one condition: the request is still running, then the code is still pending
  // although the basket has its voucher, then the basket holds only another voucher.
  for (const waiting of [
    { isAddingCoupons: true, pendingCodes, vouchers: before },
    { isAddingCoupons: false, pendingCodes, vouchers: before },
    { pendingCodes: [], vouchers: [{ code: 'MEAL' }] },
  ]) {
    update(waiting)
    expect(field).toHaveDisplayValue('save20')
  }

  // This message is about SAVE2, so it must not keep save20 in the field.
  const validationErrors = [{ code: '1010', message: 'Voucher SAVE2 was not found.' }]
  update({ pendingCodes: [], vouchers: [...before, { code: 'SAVE20' }], validationErrors })
  expect(field).toHaveDisplayValue('')
})

test('a code is taken back once it has failed, one at a time, and even while it is tried again', async () => {
  const { onWithdraw, field, submit, update } = await showField()
  submit('MEAL')
  update({ pendingCodes: ['MEAL'], isAddingCoupons: true })
  fireEvent.changeText(field, '')
  expect(onWithdraw).not.toHaveBeenCalled()

  // The field is empty here, so the first pending code, MEAL, is put into it. SAVE20 has its turn
  // once MEAL is withdrawn.
  update({ pendingCodes: ['MEAL', 'SAVE20'], hasFailed: true })
  expect(field).toHaveDisplayValue('MEAL')
  fireEvent.changeText(field, '')
  update({ pendingCodes: ['SAVE20'], hasFailed: true })
  expect(field).toHaveDisplayValue('SAVE20')
  update({ pendingCodes: ['SAVE20'], isAddingCoupons: true })
  // The retry no longer passes hasFailed, but the entry still remembers it, so the first keystroke
  // withdraws SAVE20. That keystroke also resets the entry, so the second withdraws nothing.
  fireEvent.changeText(field, 'W')
  fireEvent.changeText(field, 'WELCOME')

  expect(onWithdraw.mock.calls).toEqual([['MEAL'], ['SAVE20']])
})
