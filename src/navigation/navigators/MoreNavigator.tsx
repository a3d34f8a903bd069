import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useTranslation } from 'react-i18next'
import { LanguageScene } from '#/features/account/LanguageScene'
import { MoreScene } from '#/features/account/MoreScene'
import { OrderIdsScene } from '#/features/account/OrderIdsScene'
import { stackRouter } from '#/services/routing/stackRouter'
import { pageHeader } from '../headers/pageHeader'
import { DEFAULT_STACK_NAVIGATOR_OPTIONS } from '../navigatorOptions'
import type { MoreRoutes } from '../routes'

const { Navigator, Screen } = createNativeStackNavigator<MoreRoutes>()

export function MoreNavigator() {
  const { t } = useTranslation(['footer', 'More Screen'], { useSuspense: false })

  return (
    <Navigator screenOptions={DEFAULT_STACK_NAVIGATOR_OPTIONS} UNSTABLE_router={stackRouter()}>
      <Screen
        name="moreSceneHomeScreen"
        getComponent={() => MoreScene}
        options={pageHeader({ trackingId: 'more-view-header', testID: 'more-screen', title: t('More') })}
      />
      <Screen
        name="moreSceneOrderIdsScreen"
        getComponent={() => OrderIdsScene}
        options={pageHeader({
          trackingId: 'order_ids-view-header',
          testID: 'more-order-id-screen',
          title: t('More Screen:Order_IDs_Title', 'Order IDs'),
        })}
      />
      <Screen
        name="language"
        getComponent={() => LanguageScene}
        options={pageHeader({
          trackingId: 'language-view-header',
          testID: 'language',
          title: t('Language', 'Language'),
        })}
      />
    </Navigator>
  )
}
