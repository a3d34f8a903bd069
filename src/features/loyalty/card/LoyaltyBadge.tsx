import { StyleSheet, Text, View } from 'react-native'
import { textStyle } from '#/theme/typography'
import { GOLD, LoyaltyMedal } from './LoyaltyMedal'

export function LoyaltyBadge({ num }: { num: number }) {
  return (
    <View>
      <LoyaltyMedal ribbon={GOLD} />
      <View style={styles.face}>
        <Text allowFontScaling={false} style={styles.number}>
          {num}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  face: { alignItems: 'center', height: 32, justifyContent: 'center', position: 'absolute', width: 32 },
  number: { ...textStyle(15, 'semibold').text, color: 'black' },
})
