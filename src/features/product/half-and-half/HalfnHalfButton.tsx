import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StandardText } from '#/components/text/StandardText'
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { navigate } from '#/services/routing/navigationRef'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { usePortionSides } from '../draft/PortionSidesContext'
import { usePortionItem } from './usePortionItem'

/** Starts a half-and-half pizza with this one as its left half. */
export function HalfnHalfButton({ item, testID }: { item: ProductMenuItemOld; testID: string }) {
  const { t } = useTranslation('menu')
  const { reportInteraction } = useReportInteract()
  const { setLeftItem } = usePortionSides()
  const portion = usePortionItem()
  const styles = useStyles()
  const title = t('CreateHalfHalfButton')

  function startHalfAndHalf() {
    if (!portion) return
    void reportInteraction('product_half_n_half_button', 'pressed')
    setLeftItem(item)
    const params = { filtered: false, item: portion, itemCode: portion.code, leftSide: item }
    navigate('halfAndHalf', { screen: 'halfAndHalf', params })
  }

  return (
    <View testID={`collapsable.shadowContainer.${testID}.half-and-half-button`} style={styles.card}>
      <Touchable
        testID={`collapsable.touchable.${testID}.half-and-half-button`}
        role="button"
        aria-label={title}
        onPress={startHalfAndHalf}
      >
        <View testID={`touch${testID}`} style={styles.row}>
          <StandardText
            testID={`collapsable.title.primary.${testID}`}
            text={title}
            fontSize="22"
            weight="semibold"
            style={styles.title}
          />
          <View testID={`collapsable.icon.${testID}`}>
            <StaticSvgIcon name="halfnHalfIcon" isUnstyled />
          </View>
        </View>
      </Touchable>
    </View>
  )
}

const useStyles = createUseThemedStyles((theme) => ({
  card: { ...cardStyles(theme).shadowContainer, marginHorizontal: 10, marginVertical: theme.spacing.small },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    minHeight: 48,
    paddingHorizontal: theme.spacing.extraLarge,
    paddingVertical: theme.spacing.large,
  },
  title: { color: theme.colours.black, flex: 1 },
}))
