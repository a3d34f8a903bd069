import { useTranslation } from 'react-i18next'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { useFeatureBool } from '#/services/flags/useFeature'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

type Props = { isMap: boolean; onPress: () => void }

/** Leads to the other view of a delivery search, where the flags offer both. */
export function MapListToggle({ isMap, onPress }: Props) {
  const { t } = useTranslation('delivery-address')
  const styles = useStyles()
  const hasMap = useFeatureBool('AutoCompleteListMapDeliveryAddress')
  const hasToggle = useFeatureBool('AutoCompleteDeliveryDisplayMapListToggle')
  if (!hasMap || !hasToggle) return null

  return (
    <Touchable
      testID="map-toggle"
      role="button"
      aria-label={isMap ? t('ShowList', 'Show list') : t('ShowMap', 'Show map')}
      hitSlop={5}
      onPress={onPress}
      style={styles.button}
    >
      <StaticSvgIcon name={isMap ? 'list' : 'map'} isUnstyled />
    </Touchable>
  )
}

const useStyles = createUseThemedStyles(({ colours, borderRadius }) => ({
  button: {
    alignItems: 'center',
    backgroundColor: colours.inputBackground,
    borderRadius,
    height: 35,
    justifyContent: 'center',
    width: 35,
  },
}))
