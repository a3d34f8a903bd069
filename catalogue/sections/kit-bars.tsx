/*
 * Lays out the kit's top bars, service selectors, headers, tabs and bottom bar with fixed sample
 * data. Navigation controls are live: each takes a selected key and a setter from a small state
 * hook, spread straight into its props. The remaining handlers do nothing, so pressing a back or
 * sign-in button changes no state here. Some bars appear twice, with and without optional handlers
 * or the signed-in flag, so that both layouts can be compared.
 */
import noop from 'lodash/noop'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import {
  baseTheme,
  BottomBar,
  type BottomBarItem,
  Header,
  HeaderSimple,
  ServiceSelector,
  type TabItem,
  Tabs,
  TopBarAction,
  TopBarDefault,
  TopBarOrder,
  TopBarPage,
  TopBarProduct,
  TopBarService,
} from '#/packages/ubo-ux'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * Uses the label as the key as well, so labels must be unique within one call, and a starting key
 * must be spelled exactly like its label: 'Pizzas', not 'pizzas'.
 */
const tabsNamed = (...labels: string[]): TabItem[] => labels.map((label) => ({ key: label, label }))

const CATEGORIES = tabsNamed('Pizzas', 'Sides', 'Pasta', 'Chicken', 'Drinks', 'Desserts', 'Dips')
/**
 * One tab each for an icon, a coloured badge and the disabled state. These keys are lower case and
 * separate from the labels, so the starting selection is 'menu'.
 */
const DECORATED_TABS: TabItem[] = [
  { key: 'menu', label: 'Menu', icon: 'local-pizza' },
  { key: 'offers', label: 'Offers', badge: { color: 'red', label: '2' } },
  { key: 'rewards', label: 'Rewards', disabled: true },
]
/**
 * The badge comes in both its forms: true, which carries no text, and a string such as '99+'.
 */
const DESTINATIONS: BottomBarItem[] = [
  { key: 'home', label: 'Home', icon: 'home' },
  { key: 'menu', label: 'Menu', icon: 'local-pizza' },
  { key: 'offers', label: 'Offers', icon: 'local-activity', badge: true },
  { key: 'order', label: 'My order', icon: 'receipt-long', badge: '99+' },
  { key: 'account', label: 'Account', icon: 'person', disabled: true },
]
/**
 * The const assertion keeps the type field as the literal 'delivery'; without it the field would
 * widen to string and no longer fit a prop that takes only certain service types. The long address
 * gives the location label something to wrap or cut.
 */
const DELIVERY = {
  type: 'delivery',
  serviceLabel: 'Delivery',
  scheduleLabel: 'Now',
  locationLabel: 'Unit 4, 128 Basil Lane, Oregano Heights North',
} as const
/**
 * Has the same fields as the delivery sample, so either can be spread into a service selector, but
 * with a short location and a set time.
 */
const PICKUP = {
  type: 'pickup',
  serviceLabel: 'Pick up',
  scheduleLabel: '6:15 pm',
  locationLabel: 'Market Square',
} as const
/**
 * Spread into bars that get no isUserSignedIn flag, to supply both sign-in and sign-up actions.
 */
const SIGNED_OUT = { signInLabel: 'Sign in', signUpLabel: 'Sign up', onSignIn: noop, onSignUp: noop }

/**
 * The returned names are the prop names the navigation components take, so the result can be
 * spread into them whole. Each call holds its own state, and nothing checks that the starting key
 * belongs to an item.
 */
function useSelection(initialKey: string) {
  const [selected, onSelect] = useState(initialKey)
  return { selected, onSelect }
}

/**
 * The category selection is shared by the header's secondary navigation and the categories tabs
 * further down: choosing 'Pasta' in one selects it in the other as well. The other three
 * selections each drive a single control.
 */
function Content() {
  const category = useSelection('Pizzas')
  const decorated = useSelection('menu')
  const destination = useSelection('home')
  const area = useSelection('Menu')

  return (
    <>
      <Example title="Top bars">
        <View style={styles.fullBleed}>
          <TopBarPage trackingId="bar" pageTitle="Order history" onBack={noop} />
          <TopBarPage trackingId="bar" pageTitle="Offers" />
          <TopBarAction trackingId="bar" title="Order placed" actionLabel="New order" onAction={noop} />
          <TopBarService trackingId="bar" serviceLabel="Delivery" onBack={noop} onUser={noop} />
          <TopBarOrder
            trackingId="bar"
            {...DELIVERY}
            onBack={noop}
            onPressService={noop}
            onUser={noop}
            isUserSignedIn
          />
          <TopBarDefault trackingId="bar" {...SIGNED_OUT} />
          <TopBarDefault trackingId="bar" onBack={noop} onUser={noop} isUserSignedIn />
          <TopBarProduct trackingId="bar" productTitle="Smoky Garden" onClose={noop} />
        </View>
      </Example>
      <Example title="Top bars over a picture">
        <View style={[styles.fullBleed, styles.picture]}>
          <TopBarDefault trackingId="bar" isOverlay {...SIGNED_OUT} />
          <TopBarDefault trackingId="bar" isOverlay onBack={noop} onUser={noop} isUserSignedIn />
          <TopBarProduct trackingId="bar" isOverlay productTitle="Smoky Garden" onClose={noop} />
        </View>
      </Example>
      <Example title="ServiceSelector">
        <ServiceSelector trackingId="service" {...PICKUP} onPress={noop} />
        <ServiceSelector trackingId="service" {...DELIVERY} addressLines={2} />
      </Example>
      <Example title="Header, by window width">
        <View style={styles.fullBleed}>
          <Header
            trackingId="header"
            accessibilityLabel="Vantaro's"
            onLogoPress={noop}
            onAccountPress={noop}
            serviceSelectorProps={{ ...PICKUP, onPress: noop }}
            primaryNavigationProps={{ items: tabsNamed('Menu', 'Deals', 'Stores'), ...area }}
            secondaryNavigationProps={{ items: CATEGORIES, ...category }}
          />
          <HeaderSimple
            trackingId="header"
            logo
            title="Checkout"
            onBack={noop}
            actionLabel="Help"
            onAction={noop}
          />
          <HeaderSimple
            trackingId="header"
            title="Account"
            icon="logout"
            iconAccessibilityLabel="Sign out"
            onIconPress={noop}
          />
        </View>
      </Example>
      <Example title="Tabs and BottomBar">
        <View style={styles.fullBleed}>
          <Tabs
            trackingId="categories"
            role="navigation"
            accessibilityLabel="Categories"
            tabs={CATEGORIES}
            {...category}
          />
          <Tabs trackingId="decorated" tabs={DECORATED_TABS} {...decorated} />
          <BottomBar trackingId="destinations" items={DESTINATIONS} {...destination} />
        </View>
      </Example>
    </>
  )
}

export const section: Section = { title: 'Kit: bars and headers', Content }

/**
 * The negative margin extends the block 16 past its container on both sides, cancelling an inset
 * of that size so that bars run edge to edge. The picture style comes after fullBleed in its style
 * array, so its darker background wins.
 */
const styles = StyleSheet.create({
  fullBleed: {
    backgroundColor: baseTheme.colors.surface.secondary,
    gap: 8,
    marginHorizontal: -16,
    paddingVertical: 8,
  },
  picture: { backgroundColor: baseTheme.colors.surface.tertiaryInverted },
})
