import { useNavigation } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useTranslation } from 'react-i18next'
import { MyAccountMenuScene } from '#/features/account/MyAccountMenuScene'
import { MyAccountWebView } from '#/features/account/MyAccountWebView'
import { stackRouter } from '#/services/routing/stackRouter'
import { pageHeader } from '../headers/pageHeader'
import { DEFAULT_STACK_NAVIGATOR_OPTIONS, NO_HEADER } from '../navigatorOptions'
import type { MyAccountRoutes } from '../routes'

const { Navigator, Screen } = createNativeStackNavigator<MyAccountRoutes>()

export function MyAccountNavigator() {
  const { t } = useTranslation(['footer', 'home'])
  const navigation = useNavigation()

  return (
    <Navigator
      screenOptions={{ ...DEFAULT_STACK_NAVIGATOR_OPTIONS, headerBackTitle: t('home:Back') }}
      UNSTABLE_router={stackRouter()}
    >
      <Screen
        name="myAccountModal"
        getComponent={() => MyAccountMenuScene}
        options={pageHeader({
          trackingId: 'my_account-view-header',
          testID: 'my-account',
          title: t('My Account'),
          onBack: () => navigation.goBack(),
        })}
      />
      <Screen name="myAccountWebView" getComponent={() => MyAccountWebView} options={NO_HEADER} />
    </Navigator>
  )
}
