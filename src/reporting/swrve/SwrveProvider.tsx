import { type PropsWithChildren, useEffect, useEffectEvent, useReducer, useRef, useState } from 'react'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useConfig } from '#/services/market/ConfigContext'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectIsSessionChecked } from '#/state/selectors/sessionSelectors'
import { useOneTrust } from '../consent/ConsentContext'
import { quietly } from '../senders/quietly'
import { isSwrveEnabled } from '../senders/swrveEvent'
import { useLatest } from '../senders/useLatest'
import { createSwrve } from './createSwrve'
import { mountedSwrve, SwrveContext } from './SwrveContext'
import { announceLaunch, announceMarket, followConsent, listenForPushes } from './swrveLifecycle'
import { useStopTrackingAtSessionEnd } from './useStopTrackingAtSessionEnd'

export function SwrveProvider({ children }: PropsWithChildren) {
  const { consents, isLoading } = useOneTrust()
  const { isLoggedIn } = useCustomerAuth()
  const isSessionChecked = useAppSelector(selectIsSessionChecked)
  const { country } = useConfig()
  const deviceId = useAppSelector((state) => state.applicationReducer.deviceId)
  const dispatch = useAppDispatch()

  // Swrve drops what it is told before it has started, so the announcements wait for this count.
  const [starts, onStarted] = useReducer((count: number) => count + 1, 0)
  const isActive = useLatest(isSwrveEnabled() && consents.Functional)
  const getDeviceId = useLatest(deviceId)
  const onUserId = (userId: string) => dispatch(rootActions.updatePushNotificationClientId(userId))
  const [swrve] = useState(() => createSwrve({ isActive, getDeviceId, onUserId, onStarted }))
  useStopTrackingAtSessionEnd(swrve)

  useEffect(() => {
    mountedSwrve.set(swrve)
    return mountedSwrve.clear
  }, [swrve])

  // Only a launch that begins with consent is announced.
  const isLaunchOwed = useRef(false)
  const onLaunch = useEffectEvent(() => {
    if (!isActive()) return
    isLaunchOwed.current = true
    void quietly(listenForPushes)
    void quietly(() => swrve.getUserId().then(onUserId))
  })
  useEffect(() => onLaunch(), [])

  // A guest is identified by the device id, which a first launch may learn only after the consent.
  // The steps take turns: while one identifies, the next would find Swrve unstarted and identify again.
  const lastStep = useRef<Promise<void>>(undefined)
  useEffect(() => {
    if (isLoading) return
    const step = () => quietly(() => followConsent(swrve, consents.Functional))
    lastStep.current = lastStep.current?.then(step) ?? step()
  }, [consents.Functional, deviceId, isLoading, swrve])

  useEffect(() => {
    if (starts === 0 || !isSessionChecked || !isLaunchOwed.current) return
    isLaunchOwed.current = false
    void quietly(() => announceLaunch(isLoggedIn))
  }, [isSessionChecked, isLoggedIn, starts])

  // Each start may be that of a user whose market Swrve has never been told.
  useEffect(() => {
    if (starts > 0 && country && isActive()) void quietly(() => announceMarket(country))
  }, [country, isActive, starts])

  return <SwrveContext value={swrve}>{children}</SwrveContext>
}
