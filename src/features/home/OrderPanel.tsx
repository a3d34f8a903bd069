/*
 * Holds the controls that start an order: quick start when it is enabled, the Delivery and Pick Up
 * buttons, and the shortcuts below. The quick start hook is called here and its result passed
 * down, because it also changes the heading and the button colours. A press on either main button
 * asks the redirect hook for a route and then navigates there.
 */
import { CommonActions, useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, Text } from 'react-native'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { useDeliveryPickupRedirect } from '#/packages/address-feature/start-routing/useDeliveryPickupRedirect'
import { Button, createUseStyles } from '#/packages/ubo-ux'
import { useSafeAreaInsets } from '#/platform/safe-area'
import { HomeShortcuts } from './HomeShortcuts'
import { QuickStartBlock } from './quick-start/QuickStartBlock'
import { useQuickStartOrder } from './quick-start/useQuickStartOrder'

/**
 * `as const` keeps values such as 'large' as literals rather than plain strings.
 */
const START_BUTTON = { size: 'large', align: 'left', iconRight: 'chevron-right' } as const

export function OrderPanel() {
  const { t } = useTranslation('home')
  const styles = useStyles(useSafeAreaInsets().bottom)
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const { getRedirectPath } = useDeliveryPickupRedirect()
  const quickStart = useQuickStartOrder()
  const { quickStartEnabled } = quickStart

  // The effect event calls the newest `initializeQuickStart` without making it a dependency. The
  // effect therefore runs on mount and whenever focus is gained or lost, not on every render.
  const initializeQuickStart = useEffectEvent(quickStart.initializeQuickStart)
  useEffect(() => initializeQuickStart(), [isFocused])

  function start(serviceMethod: ServiceMethod) {
    const route = getRedirectPath({ path: '/', serviceMethod })
    // Without a route from the redirect hook, the press leaves the customer on this screen.
    if (route) navigation.dispatch(CommonActions.navigate(route))
  }

  // The panel scrolls only when every block shows on a small phone, or with very large type.
  return (
    <ScrollView bounces={false} style={styles.panel} contentContainerStyle={styles.content}>
      {quickStartEnabled && <QuickStartBlock quickStart={quickStart} titleStyle={styles.title} />}
      <Text role="heading" style={styles.title}>
        {t(quickStartEnabled ? 'HomepageStartNewOrder' : 'Start Your Order')}
      </Text>
      <Button
        {...START_BUTTON}
        trackingId="home-select-delivery"
        label={t('Delivery')}
        type={quickStartEnabled ? 'secondary' : 'primary'}
        iconLeft="electric-moped-custom"
        onPress={() => start('Delivery')}
      />
      <Button
        {...START_BUTTON}
        trackingId="home-select-pickup"
        label={t('Pick Up')}
        type={quickStartEnabled ? 'secondary' : 'accent'}
        iconLeft="store"
        iconLeftFilled
        onPress={() => start('Pickup')}
      />
      <HomeShortcuts />
    </ScrollView>
  )
}

/**
 * The bottom inset is added to the padding, so a phone with an inset of 34 gets 34 points more
 * below the last shortcut. `flexGrow: 0` overrides the ScrollView's default growth and keeps the
 * panel as tall as its content.
 */
const useStyles = createUseStyles(({ colors, size, text }, bottomInset: number) => ({
  panel: {
    flexGrow: 0,
    backgroundColor: colors.content.primaryInverted,
    borderTopLeftRadius: size[600],
    borderTopRightRadius: size[600],
  },
  content: { gap: size[300], padding: size[600], paddingBottom: size[600] + bottomInset },
  title: { ...text.heading.xxl.extraBold, color: colors.content.primary },
}))
