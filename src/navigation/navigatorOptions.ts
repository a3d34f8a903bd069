import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { fontFace } from '#/theme/typography'

export const DEFAULT_STACK_NAVIGATOR_OPTIONS: NativeStackNavigationOptions = {
  headerShown: true,
  headerTitleStyle: fontFace('semibold'),
  gestureEnabled: true,
}

export const DEFAULT_TAB_NAVIGATOR_OPTIONS: BottomTabNavigationOptions = { headerShown: false }

export const DEFAULT_MODAL_NAVIGATOR_OPTIONS: NativeStackNavigationOptions = {
  presentation: 'containedModal',
  headerShown: false,
}

/** A browser's tab keeps the app's name, whatever the route. */
export const DOCUMENT_TITLE = { enabled: false }

export const NO_HEADER: NativeStackNavigationOptions = { headerShown: false }
