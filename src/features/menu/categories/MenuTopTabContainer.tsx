/*
 * Keeps a row of tabs and a set of swipeable pages on the same category. A swipe, a press on a tab
 * and a new request all set one index, from which both are drawn. Category codes serve as the keys
 * of the routes, tabs, pages and list refs, so they must be unique. Each page puts its list into
 * the shared map, which lets a press on a tab scroll that list to the top.
 */
import { useIsFocused } from '@react-navigation/native'
import clamp from 'lodash/clamp'
import { useEffect, useEffectEvent, useState, type ReactElement } from 'react'
import { useTranslation } from 'react-i18next'
import { useWindowDimensions } from 'react-native'
import { TabView } from 'react-native-tab-view'
import type { MenuCategory } from '#/ordering/menu/menuCategory'
import { Tabs } from '#/packages/ubo-ux'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import type { CardContext } from '../cards/CardContext'
import { MenuCategoryContainer, type ListRefs } from './MenuCategoryContainer'

type Props = CardContext & {
  categories: MenuCategory[]
  /** The tab to open. Each request is a new object, so that asking for the same tab again opens it again. */
  request?: { index?: number }
  footer: ReactElement
}

/** A swipeable page for each category, under a row of tabs. A page is built when it is first shown. */
export function MenuTopTabContainer({ categories, request, ...pageProps }: Props) {
  const { t } = useTranslation('menu')
  const { width } = useWindowDimensions()
  const [listRefs] = useState<ListRefs>(() => new Map())
  const [chosenIndex, setIndex] = useState(request?.index ?? 0)
  // Keeps the index in range when a request points too far or the categories become fewer: with
  // three categories, 5 becomes 2. Without any categories it is 0, and the lookups then give
  // undefined.
  const index = clamp(chosenIndex, 0, categories.length - 1)
  useCategoryViewReport(categories[index]?.name)

  // Compares requests by identity, so an equal but new object counts. The cleanup cancels a frame
  // still waiting, so an older request cannot override a newer one. A request without an index
  // opens the first tab.
  useEffect(() => {
    const frame = requestAnimationFrame(() => setIndex(request?.index ?? 0))
    return () => cancelAnimationFrame(frame)
  }, [request])

  const routes = categories.map(({ code, name }) => ({
    key: code,
    title: name === 'Vouchers' ? t('couponMenu') : name,
  }))

  // A page not yet shown has no list in the map, and the call is then skipped.
  const toTop = (key: string) => listRefs.get(key)?.scrollToOffset({ offset: 0, animated: true })

  // Pressing the tab that is already open leaves the index as it is, but still scrolls its list to
  // the top.
  function onTabSelect(key: string) {
    setIndex(routes.findIndex((route) => route.key === key))
    toTop(key)
  }

  return (
    <TabView
      lazy
      lazyPreloadDistance={0}
      initialLayout={{ width, height: 0 }}
      navigationState={{ index, routes }}
      onIndexChange={setIndex}
      renderTabBar={() => (
        <Tabs
          trackingId="menu-select-category"
          tabs={routes.map(({ key, title }) => ({ key, label: title }))}
          selected={routes[index]?.key}
          onSelect={onTabSelect}
        />
      )}
      renderScene={({ route }) => (
        <MenuCategoryContainer
          {...pageProps}
          category={categories.find(({ code }) => code === route.key)}
          allCategories={categories}
          listRefs={listRefs}
        />
      )}
    />
  )
}

/**
 * Reports a view when the open category changes and again when the screen regains focus. The
 * report function is an effect event, so a new one does not cause another report.
 */
function useCategoryViewReport(categoryName: string | undefined) {
  const isFocused = useIsFocused()
  const report = useEffectEvent(useReportInteract().reportScreenView)

  useEffect(() => {
    if (isFocused && categoryName) void report(`menu-category-${categoryName}`, 'menu-category-container')
  }, [isFocused, categoryName])
}
