/*
 * Draws a card-like button that opens the half-and-half screen with the given pizza already in
 * place. The product to build on comes from usePortionItem, and the given pizza travels as the
 * route's leftSide. HalfScene then picks both up from the route, so no state is shared between the
 * two screens beyond these params.
 */
import { useTranslation } from 'react-i18next'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StandardText } from '#/components/text/StandardText'
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import { accessibilityLabelGenerator } from '#/ordering/menu/shortTexts'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { navigate } from '#/services/routing/navigationRef'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import type { FontWeight } from '#/theme/typography'
import { usePortionItem } from './usePortionItem'

type Props = {
  item: ProductMenuItemOld
  /** Only a screen reader says it. */
  secondaryTitle?: string
  primaryFontWeight?: FontWeight
  noShadow?: boolean
  /**
   * Applied after the row's own padding, so it overrides it.
   */
  cardPadding?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  testID: string
}

/** Starts a half-and-half pizza with this one as its left half. */
export function HalfnHalfButton(props: Props) {
  const { item, secondaryTitle, primaryFontWeight = 'semibold', noShadow, cardPadding, style, testID } = props
  const { t } = useTranslation('menu')
  const { reportInteraction } = useReportInteract()
  // Read once when the button mounts, and undefined when the menu has no half-and-half product.
  const portion = usePortionItem()
  const styles = useStyles({ noShadow })
  const title = t('CreateHalfHalfButton')

  function startHalfAndHalf() {
    // Without a product to build on, a press neither navigates nor gets reported.
    if (!portion) return
    void reportInteraction('product_half_n_half_button', 'pressed')
    // The left half is the item as the caller holds it. With filtered false, saving returns to the
    // earlier screen and does not go on to the basket.
    const params = { filtered: false, item: portion, itemCode: portion.code, leftSide: item }
    navigate('halfAndHalf', { screen: 'halfAndHalf', params })
  }

  return (
    <View testID={`collapsable.shadowContainer.${testID}.half-and-half-button`} style={[styles.card, style]}>
      <Touchable
        testID={`collapsable.touchable.${testID}.half-and-half-button`}
        role="button"
        aria-label={accessibilityLabelGenerator([title, secondaryTitle])}
        onPress={startHalfAndHalf}
      >
        <View testID={`touch${testID}`} style={[styles.row, cardPadding]}>
          <StandardText
            testID={`collapsable.title.primary.${testID}`}
            text={title}
            fontSize="22"
            weight={primaryFontWeight}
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

/**
 * Leaving noShadow out gives the card with a shadow. The margins come after the shared card style
 * and so take precedence over it.
 */
const useStyles = createUseThemedStyles((theme, { noShadow }: Pick<Props, 'noShadow'>) => ({
  card: {
    ...cardStyles(theme)[noShadow ? 'noShadow' : 'shadowContainer'],
    marginHorizontal: 10,
    marginVertical: theme.spacing.small,
  },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    minHeight: 48,
    paddingHorizontal: theme.spacing.extraLarge,
    paddingVertical: theme.spacing.large,
  },
  title: { color: theme.colours.black, flex: 1 },
}))
