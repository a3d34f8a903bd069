import { fireEvent, render, screen } from '@testing-library/react-native'
import { AddressList } from './AddressList'

const line = (address: string) => ({ uid: 1001, address })

test('addresses of one store each keep a row of their own as the list changes', () => {
  const onPress = jest.fn()
  const complaints = jest.spyOn(console, 'error')
  render(<AddressList addresses={[line('1 High St'), line('2 High St')]} onPress={onPress} />)
  screen.rerender(<AddressList addresses={[{ uid: 7, name: 'Work' }, line('3 High St')]} onPress={onPress} />)

  expect(screen.getAllByRole('button')).toHaveLength(2)
  expect(complaints).not.toHaveBeenCalled()
  fireEvent.press(screen.getByRole('button', { name: '3 High St' }))
  expect(onPress).toHaveBeenCalledWith(line('3 High St'))
})

test('headers stand above their rows, and a distance of zero is left out', () => {
  const stores = [
    { uid: 1, name: 'old town', suffix: 0 },
    { uid: 2, name: 'fernleigh', suffix: 2.46 },
  ]
  render(
    <AddressList
      testID="stores"
      addresses={stores}
      onPress={jest.fn()}
      savedHeaderIndex={-1}
      savedAddressHeader="Saved"
      otherHeaderIndex={1}
      otherAddressHeader="Nearby"
    />,
  )

  expect(screen.getByTestId('stores.flatList')).toHaveTextContent('Old TownNearbyFernleigh2.5 KM')
})
