import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { Spinner } from '#/components/notices/Spinner'
import { LoyaltyBadge } from './LoyaltyBadge'
import { useRedeem, type Redeemable } from './useRedeem'
import { useStyles } from './useStyles'

export function LoyaltyRedeem(props: Redeemable) {
  const { t } = useTranslation(['menu', 'basket'])
  const styles = useStyles()
  const { isRedeeming, redeem } = useRedeem(props)
  const count = props.numOfAvailablePizzas

  return (
    <View testID="loyalty.redeem" style={styles.container}>
      <LoyaltyBadge num={count} />
      <Text style={styles.text}>
        {t('AvailablePizzasLabel', { count, defaultValue: 'Free Pizzas Available' })}
      </Text>
      {isRedeeming ? (
        <Spinner testID="loyalty.redeem.loading" />
      ) : (
        <Touchable testID="loyalty.redeem.button" role="button" hitSlop={12} onPress={redeem}>
          <Text style={styles.redeemText}>{t('basket:redeem')}</Text>
        </Touchable>
      )}
    </View>
  )
}
