import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { CountryToggle } from '#/components/market/CountryToggle'
import { LoyaltyIconDE, LoyaltyIconDefault, LoyaltyIconFR, LoyaltyIconNL } from './LoyaltyIcon'
import { useStyles } from './useStyles'

export function LoyaltyPoints({ pointsToNextFreePizza }: { pointsToNextFreePizza: number }) {
  const { t } = useTranslation('menu')
  const styles = useStyles()

  return (
    <View testID="loyalty.points" style={styles.container}>
      <CountryToggle
        NL={<LoyaltyIconNL />}
        FR={<LoyaltyIconFR />}
        DE={<LoyaltyIconDE />}
        default={<LoyaltyIconDefault />}
      />
      <Text style={styles.text}>
        {pointsToNextFreePizza}
        {t('PointAwayFromFreePizzaLabel', 'pts away from a Free Pizza!')}
      </Text>
    </View>
  )
}
