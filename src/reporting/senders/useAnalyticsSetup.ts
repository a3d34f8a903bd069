/*
 * Runs three independent effects: consent switches, the default market parameter, and a read of
 * the app-instance id into the store. The first two drop failures, while a failed id read is
 * reported.
 */
import { useEffect } from 'react'
import { analyticsService } from '#/platform/analytics/sdk'
import { reportError } from '#/services/errors/reportError'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useOneTrust } from '../consent/ConsentContext'
import { quietly } from './quietly'

/** Keeps Firebase in step with consent and market, and stores its app-instance id as the device id. */
export function useAnalyticsSetup(): void {
  const { Analytic, Performance } = useOneTrust().consents
  const { COUNTRY } = useCountryConfig()
  const dispatch = useAppDispatch()

  useEffect(() => {
    // The two switches are set separately, so a failure of one does not keep the other from being
    // set.
    void quietly(() => analyticsService.setAnalyticsCollectionEnabled(Analytic))
    void quietly(() => analyticsService.setPerformanceCollectionEnabled(Performance))
  }, [Analytic, Performance])

  useEffect(() => {
    void quietly(() => analyticsService.setDefaultEventParameters({ app_market: COUNTRY }))
  }, [COUNTRY])

  useEffect(() => {
    // The handler also catches a failing dispatch. A thrown value that is not an Error is wrapped
    // in an object before it is reported.
    readAppInstanceId()
      .then((id) => dispatch(rootActions.updateDeviceId(id)))
      .catch((error: unknown) =>
        reportError('Flow.Error.Generic', error instanceof Error ? error : { error }),
      )
  }, [dispatch])
}

async function readAppInstanceId(): Promise<string> {
  return (await analyticsService.getAppInstanceId()) ?? ''
}
