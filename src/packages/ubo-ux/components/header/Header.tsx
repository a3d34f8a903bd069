/*
 * Places an optional top bar above a strip of tabs. On a phone the strip carries the primary
 * navigation, and on wider screens the secondary one. The strip does not depend on `showTopBar`,
 * so hiding the bar removes the primary navigation from wide screens but not from a phone.
 */
import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTranslation } from '../../runtime/translation'
import { useBreakpoints } from '../../runtime/useBreakpoints'
import { Tabs } from '../tabs/Tabs'
import { HeaderTopBar, type HeaderTopBarProps } from './HeaderTopBar'
import type { NavigationProps } from './PrimaryNavigation'

type Props = HeaderTopBarProps & { showTopBar?: boolean; secondaryNavigationProps?: NavigationProps }

/** A site header that rearranges itself for phone, tablet and desktop widths. */
export function Header({ showTopBar = true, secondaryNavigationProps, ...topBar }: Props) {
  const { t } = useTranslation()
  const { isMobile } = useBreakpoints()
  const styles = useStyles()

  // A phone has room for one navigation only; wider screens keep the primary one in the top bar.
  const strip = isMobile
    ? { navigation: topBar.primaryNavigationProps, id: 'navigate-primary', label: t('navigation') }
    : { navigation: secondaryNavigationProps, id: 'navigate-secondary', label: t('sub-navigation') }

  // The `key` changes with the kind of navigation, so crossing the breakpoint mounts fresh `Tabs`
  // and no state passes from one navigation to the other. For the tracking id "site", a phone
  // reports under "site.navigate-primary".
  return (
    <View role="banner" style={styles.header}>
      {showTopBar && <HeaderTopBar {...topBar} />}
      {strip.navigation && (
        <Tabs
          key={strip.id}
          trackingId={`${topBar.trackingId}.${strip.id}`}
          role="navigation"
          accessibilityLabel={strip.label}
          tabs={strip.navigation.items}
          selected={strip.navigation.selected}
          onSelect={strip.navigation.onSelect}
        />
      )}
    </View>
  )
}

const useStyles = createUseStyles(({ colors }) => ({ header: { backgroundColor: colors.surface.primary } }))
