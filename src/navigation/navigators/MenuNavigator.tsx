import { useNavigation } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useState } from 'react'
import { ConnectedTopLevelMenuScene } from '#/features/menu/ConnectedTopLevelMenuScene'
import { ProductMenuScene } from '#/features/menu/ProductMenuScene'
import { useLanguage } from '#/services/language/LanguageContext'
import { stackRouter } from '#/services/routing/stackRouter'
import { DEFAULT_STACK_NAVIGATOR_OPTIONS, NO_HEADER } from '../navigatorOptions'
import type { MenuRoutes } from '../routes'

const { Navigator, Screen } = createNativeStackNavigator<MenuRoutes>()

export function MenuNavigator() {
  const navigation = useNavigation()
  const { language } = useLanguage()
  const [canGoBack] = useState(() => navigation.canGoBack())

  // A new key discards the stack, so that every menu screen shows in the new language.
  return (
    <Navigator
      initialRouteName="topLevelMenu"
      screenOptions={{ ...DEFAULT_STACK_NAVIGATOR_OPTIONS, ...NO_HEADER }}
      UNSTABLE_router={stackRouter()}
    >
      <Screen
        name="topLevelMenu"
        navigationKey={language}
        getComponent={() => ConnectedTopLevelMenuScene}
        initialParams={{ canGoBack }}
      />
      <Screen name="productMenu" navigationKey={language} getComponent={() => ProductMenuScene} />
    </Navigator>
  )
}
