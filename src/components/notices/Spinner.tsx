/*
 * Shows the system's activity indicator with a translated spoken label.
 */
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'

export function Spinner(props: Pick<ActivityIndicatorProps, 'color' | 'size' | 'style' | 'testID'>) {
  // Without suspending, it can itself serve as a Suspense fallback.
  const { t } = useTranslation('menu', { useSuspense: false })
  return <ActivityIndicator aria-label={t('Loading', 'Loading')} {...props} />
}
