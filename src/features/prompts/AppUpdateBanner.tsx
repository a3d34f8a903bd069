/*
 * Shows a small bar announcing an app update and leaves the action to its caller. English defaults
 * are shown until the translations have loaded.
 */
import { useTranslation } from 'react-i18next'
import { AnnouncementBar } from '#/packages/ubo-ux'

export function AppUpdateBanner({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('menu', { useSuspense: false })

  return (
    <AnnouncementBar
      trackingId="app_update-navigate-banner"
      size="sm"
      text={t('NewAppUpdatesAvailable', 'New app updates available.')}
      link={t('UpdateToday', 'Update today')}
      onPress={onPress}
    />
  )
}
