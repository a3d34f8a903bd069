/*
 * A screen that lists pizzas in sections and hands the tapped one back to the screen that opened
 * it. The route parameters bring the portion, the side and the callback, while the menu comes from
 * the store. Choosing calls the callback and then closes the screen.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { SectionList, Text } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StandardText } from '#/components/text/StandardText'
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import { useSafeAreaInsets } from '#/platform/safe-area'
import { useAppSelector } from '#/state/hooks'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import type { HalfPizzaListParams } from '../routeParams'
import { getPortionSections } from './getPortionProducts'
import { usePortionItem } from './usePortionItem'

type Route = RouteProp<Record<string, HalfPizzaListParams>>

/** The pizzas that may fill one half. */
export function HalfPizzaList() {
  const { t } = useTranslation('half-n-half')
  const navigation = useNavigation()
  // The side does not filter the list; it sets the title and goes back with the choice, so that
  // the caller knows which half to fill.
  const { item, side, onPizzaSelection } = useRoute<Route>().params
  const menu = useAppSelector((state) => state.menuReducer.menu)
  const firstOnMenu = usePortionItem()
  const { bottom } = useSafeAreaInsets()
  const styles = useStyles()

  const title = side === 'left' ? t('Select First Half') : t('Select Second Half')
  // A layout effect sets the header title before the screen is painted, so no other title flashes
  // up first.
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])

  // The portion from the route wins, and the one from the menu serves when none was passed.
  const portion = item ?? firstOnMenu
  // Without a portion or its application image the screen stays blank. This return must stay below
  // the hooks, since React needs them to run in the same order on every render.
  if (!portion?.media?.applicationImage) return null

  function choose(product: ProductMenuItemOld) {
    // A second tap while the list slides away would close the screen beneath it too.
    if (!navigation.isFocused()) return
    // The choice is delivered before the screen closes. Without a callback, a tap merely goes
    // back.
    onPizzaSelection?.(product, side)
    navigation.goBack()
  }

  // The bottom inset is padding on the content and not on the list, so rows scroll through that
  // area and the last one can still be moved clear of it.
  return (
    <SectionList
      sections={getPortionSections(menu, portion)}
      keyExtractor={({ code }) => code}
      initialNumToRender={20}
      style={styles.list}
      contentContainerStyle={{ paddingBottom: bottom }}
      renderSectionHeader={({ section }) => (
        <Text role="heading" style={styles.heading}>
          {section.title.toUpperCase()}
        </Text>
      )}
      renderItem={({ item: product }) => (
        <Touchable
          testID={`half-pizza.${product.media?.name}.touchable`}
          role="button"
          aria-label={product.media?.name}
          onPress={() => choose(product)}
          style={styles.row}
        >
          <StandardText text={product.media?.name} fontSize="17" style={styles.name} />
          <StaticSvgIcon name="chevron" isUnstyled />
        </Touchable>
      )}
    />
  )
}

/**
 * The name takes all the free width of its row, which keeps the chevron at the right edge.
 */
const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  list: { backgroundColor: colours.defaultBackground },
  heading: {
    ...textStyle(14, 'semibold').text,
    backgroundColor: colours.sectionBackground,
    color: colours.darkGrey,
    letterSpacing: 0.5,
    paddingHorizontal: spacing.extraLarge,
    paddingVertical: spacing.medium,
  },
  row: {
    alignItems: 'center',
    borderBottomColor: colours.sectionBackground,
    borderBottomWidth: 1,
    flexDirection: 'row',
    minHeight: 52,
    paddingHorizontal: spacing.extraLarge,
  },
  name: { color: colours.black, flex: 1 },
}))
