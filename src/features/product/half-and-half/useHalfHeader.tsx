import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { ButtonIcon } from '#/packages/ubo-ux'
import { system } from '#/platform/system'

/** A stack's first screen has no back button of its own, and iOS has no other way out. */
export function useHalfHeader(title: string) {
  const navigation = useNavigation()
  const { t } = useTranslation('half-n-half')
  const backLabel = t('Back', 'Back')

  useLayoutEffect(() => {
    const backButton = () => (
      <ButtonIcon
        trackingId="half-view-header.back"
        type="tertiary"
        size="small"
        icon="arrow-back-ios-new"
        accessibilityLabel={backLabel}
        onPress={() => navigation.goBack()}
      />
    )
    navigation.setOptions({
      title,
      headerLeft: system.os === 'ios' ? backButton : undefined,
    })
  }, [navigation, title, backLabel])
}
