import { useTranslation } from '../contexts/AddressFeatureContext'

/** The props that end a row of the order's details in an edit button. */
export function useEditControl(onPress: () => void) {
  const { t } = useTranslation('timed-order')
  const actionAccessibilityLabel = t('edit', { defaultValue: 'Edit' })
  return { control: 'actionIcon', icon: 'edit', actionAccessibilityLabel, onPress } as const
}
