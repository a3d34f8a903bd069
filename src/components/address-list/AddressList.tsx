import compact from 'lodash/compact'
import { FlatList } from 'react-native'
import { suffixedId } from '../testIds'
import { AddressRow, type ListedAddress, type RowOptions } from './AddressRow'

type Props<Line> = RowOptions & {
  addresses: readonly Line[]
  onPress: (line: Line) => unknown
  /** The index of the row above which `savedAddressHeader` stands. */
  savedHeaderIndex?: number
  savedAddressHeader?: string
  otherHeaderIndex?: number
  otherAddressHeader?: string
  scrollEnabled?: boolean
}

// A `uid` is often a store number, which all the addresses of that store share.
const rowKey = ({ uid }: ListedAddress, index: number) => `${uid}:${index}`

export function AddressList<Line extends ListedAddress>({
  addresses,
  onPress,
  savedHeaderIndex,
  savedAddressHeader,
  otherHeaderIndex,
  otherAddressHeader,
  scrollEnabled = true,
  ...options
}: Props<Line>) {
  const headersAbove = (index: number) =>
    compact([
      index === savedHeaderIndex && savedAddressHeader,
      index === otherHeaderIndex && otherAddressHeader,
    ])

  return (
    <FlatList
      testID={suffixedId(options.testID, '.flatList')}
      data={addresses}
      keyExtractor={rowKey}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      scrollEnabled={scrollEnabled}
      renderItem={({ item, index }) => (
        <AddressRow
          {...options}
          line={item}
          headers={headersAbove(index)}
          isFirst={index === 0}
          onPress={() => onPress({ ...item })}
        />
      )}
    />
  )
}
