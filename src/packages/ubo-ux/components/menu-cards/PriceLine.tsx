/*
 * Lays out the parts of a price in a wrapping row and skips the empty ones. When `promoValue` is
 * present, `value` is struck through and the promotional price follows it. The dot needs a suffix
 * and at least one of the two prices: a prefix and a suffix alone are shown without it.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'

export type Price = { prefix?: string; value?: string; promoValue?: string; suffix?: string }

export function PriceLine({ prefix, value, promoValue, suffix }: Price) {
  const styles = useStyles()
  return (
    <View style={styles.line}>
      {!!prefix && <Text style={styles.part}>{prefix}</Text>}
      {!!value && (
        <Text numberOfLines={3} style={[styles.part, !!promoValue && styles.struck]}>
          {value}
        </Text>
      )}
      {!!promoValue && <Text style={styles.promoValue}>{promoValue}</Text>}
      {!!suffix && !!(value || promoValue) && <Text style={styles.part}>·</Text>}
      {!!suffix && <Text style={styles.part}>{suffix}</Text>}
    </View>
  )
}

const useStyles = createUseStyles(({ colors, size, text }) => ({
  line: { flexDirection: 'row', flexWrap: 'wrap', gap: size[50], marginTop: size[100] },
  part: { ...text.label.md.book, color: colors.content.secondary },
  struck: { textDecorationLine: 'line-through' },
  promoValue: { ...text.label.md.demi, color: colors.content.brand },
}))
