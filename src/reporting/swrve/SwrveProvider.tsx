import { type PropsWithChildren, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useConfig } from '#/services/market/ConfigContext'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useOneTrust } from '../consent/ConsentContext'
import { quietly } from '../senders/quietly'
import { isSwrveEnabled } from '../senders/swrveEvent'
import { useLatest } from '../senders/useLatest'
import { createSwrve } from './createSwrve'
import { mountedSwrve, SwrveContext } from './SwrveContext'
import { announceLaunch, announceMarket, followConsent } from './swrveLifecycle'
import { useStopTrackingAtSessionEnd } from './useStopTrackingAtSessionEnd'

export function SwrveProvider({ children }: PropsWithChildren) {
  const { consents, isLoading } = useOneTrust()
  const { isLoggedIn } = useCustomerAuth()
  const { country } = useConfig()
  const dispatch = useAppDispatch()

  const isActive = useLatest(isSwrveEnabled() && consents.Functional)
  const getDeviceId = useLatest(useAppSelector((state) => state.applicationReducer.deviceId))
  const onUserId = (userId: string) => dispatch(rootActions.updatePushNotificationClientId(userId))
  const [swrve] = useState(() => createSwrve({ isActive, getDeviceId, onUserId }))
  useStopTrackingAtSessionEnd(swrve)

  useEffect(() => {
    mountedSwrve.set(swrve)
    return mountedSwrve.clear
  }, [swrve])

  const onLaunch = useEffectEvent(() => {
    if (!isActive()) return
    void quietly(() => swrve.getUserId().then(onUserId))
    void quietly(() => announceLaunch(isLoggedIn))
  })
  useEffect(() => onLaunch(), [])

  const knownMarket = useRef(country)
  const onMarket = useEffectEvent(() => {
    if (!country || !isActive()) return
    knownMarket.current = country
    void quietly(() => announceMarket(country))
  })
  useEffect(() => onMarket(), [country])

  // A move to a market that asks for consent can be told only once it has been given.
  const catchUpOnMarket = useEffectEvent(() => {
    if (knownMarket.current !== country) onMarket()
  })

  useEffect(() => {
    if (!isLoading)
      void quietly(() => followConsent(swrve, consents.Functional).then(() => catchUpOnMarket()))
  }, [consents.Functional, isLoading, swrve])

  return <SwrveContext value={swrve}>{children}</SwrveContext>
}
