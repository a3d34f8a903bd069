import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useTranslation } from 'react-i18next'
import { BasketScene } from '#/features/basket/BasketScene'
import { ProductMenuScene } from '#/features/menu/ProductMenuScene'
import { CacheableConnectedProductScene } from '#/features/product/CacheableConnectedProductScene'
import { stackRouter } from '#/services/routing/stackRouter'
import { DEFAULT_STACK_NAVIGATOR_OPTIONS, NO_HEADER } from '../navigatorOptions'
import type { OrderRoutes } from '../routes'

const { Navigator, Screen } = createNativeStackNavigator<OrderRoutes>()

/** A press on the selected tab returns to the basket: the stack pops to its top on "tabPress". */
export function OrderNavigator() {
  const { t } = useTranslation(['basket', 'footer', 'home'], { useSuspense: false })

  return (
    <Navigator screenOptions={DEFAULT_STACK_NAVIGATOR_OPTIONS} UNSTABLE_router={stackRouter()}>
      <Screen
        name="basket"
        getComponent={() => BasketScene}
        options={{ ...NO_HEADER, title: t('My Order') }}
      />
      <Screen name="product" getComponent={() => CacheableConnectedProductScene} options={{ title: '' }} />
      <Screen
        name="voucherMenu"
        getComponent={() => ProductMenuScene}
        options={{ ...NO_HEADER, title: t('voucher') }}
      />
    </Navigator>
  )
}
