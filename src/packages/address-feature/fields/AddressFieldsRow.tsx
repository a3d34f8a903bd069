import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AddressFieldProps } from './addressAttributeField'
import { AddressField } from './AddressField'

type Props = PropsWithChildren<{ fields: readonly AddressFieldProps[] }>

/** The children come first, then the fields, on as many lines as their widths need. */
export function AddressFieldsRow({ fields, children }: Props) {
  return (
    <View style={styles.row}>
      {children}
      {fields.map((field) => (
        <AddressField key={field.addressAttributeName} {...field} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  // The widths leave the space between columns. A fixed gap would push two halves apart on a narrow phone.
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 7 },
})
