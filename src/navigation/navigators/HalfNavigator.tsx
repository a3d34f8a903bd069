import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useTranslation } from 'react-i18next'
import { HalfPizzaList } from '#/features/product/half-and-half/HalfPizzaList'
import { HalfScene } from '#/features/product/half-and-half/HalfScene'
import { stackRouter } from '#/services/routing/stackRouter'
import { DEFAULT_STACK_NAVIGATOR_OPTIONS } from '../navigatorOptions'
import type { HalfRoutes } from '../routes'

const { Navigator, Screen } = createNativeStackNavigator<HalfRoutes>()

export function HalfNavigator() {
  const { t } = useTranslation('half-n-half')

  return (
    <Navigator screenOptions={DEFAULT_STACK_NAVIGATOR_OPTIONS} UNSTABLE_router={stackRouter()}>
      <Screen name="halfAndHalf" getComponent={() => HalfScene} options={{ title: t("Half 'n' Half") }} />
      <Screen name="halfAndHalfEdit" getComponent={() => HalfScene} />
      <Screen name="halfPizzaList" getComponent={() => HalfPizzaList} />
      <Screen name="halfPizzaListEdit" getComponent={() => HalfPizzaList} />
    </Navigator>
  )
}
