/*
 * Shows the kit's list rows, accordion, badges, tags, map markers, dividers and action list. Only
 * the rows and the accordion hold state, and they share one flag; the rest is fixed sample data.
 * Markers are produced by looping over colours and sizes, with a few handwritten ones for cases
 * the loops do not reach, such as a loading badge.
 */
import { useState } from 'react'
import {
  Accordion,
  ActionList,
  Badge,
  Divider,
  ListItem,
  LocationPuck,
  MapPin,
  Markdown,
  Tag,
} from '#/packages/ubo-ux'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * Each size group draws these seven and then three more, ten badges in a group and thirty in
 * total.
 */
const BADGE_COLORS = ['red', 'blue', 'green', 'yellow', 'black', 'grey', 'white'] as const

/**
 * One flag serves the whole list. It starts true, so the checkbox is ticked, the radio is clear
 * and the accordion is open; the radio reads the opposite value and so differs from the checkbox
 * at all times.
 */
function Rows() {
  const [isOn, setOn] = useState(true)
  // Spread first into each row, so a row's own props can override it. The handler is shared, which
  // means that pressing a navigation or action row also flips the checkbox, radio and accordion.
  // The loading row gets nothing but these props and the loading flag, so it shows a row whose
  // content is not yet known.
  const row = { trackingId: 'row', hasDivider: true, onPress: () => setOn(!isOn) }

  return (
    <Example title="List item">
      <ListItem
        {...row}
        control="navigation"
        media="store"
        label="Harbour Street"
        text="12 Harbour Street"
        supportText="Open until 11 pm"
      />
      <ListItem
        {...row}
        control="navigation"
        label="My offers"
        labelWeight="strong"
        badgeLabel="3 new"
        badgeColor="red"
        active
      />
      <ListItem {...row} control="checkbox" label="Leave at the door" checked={isOn} />
      <ListItem {...row} control="radio" label="As soon as possible" checked={!isOn} />
      <ListItem
        {...row}
        control="action"
        media="loyalty"
        mediaFilled
        mediaColor="brand"
        label="Free garlic bread"
        actionLabel="Redeem"
      />
      <ListItem
        {...row}
        control="actionIcon"
        media="schedule"
        label="Today, 6:30 pm"
        icon="edit"
        actionAccessibilityLabel="Change time"
      />
      <ListItem
        {...row}
        control="navigation"
        media="store"
        label="Mill Lane"
        text="4 Mill Lane"
        supportText="Closed"
        supportTextColor="negative"
        disabled
      />
      <ListItem {...row} loading />
      <Accordion trackingId="allergens" label="Allergens" expanded={isOn} onPress={row.onPress}>
        <Markdown value="Contains **wheat** and **milk**." />
      </Accordion>
    </Example>
  )
}

/**
 * Tag tones and sizes are paired, not crossed: three pairs times five colours make 15 tags, where
 * every combination would take 45. The const assertion keeps each pair as a tuple of literals;
 * otherwise tone and size would both widen to string and not fit the tag's props. The last badge
 * in each group has neither label nor icon, to show the bare shape.
 */
function Markers() {
  return (
    <>
      {(['md', 'sm', 'xs'] as const).map((size) => (
        <Example key={size} title={`Badge, ${size}`} row>
          {BADGE_COLORS.map((color) => (
            <Badge key={color} color={color} size={size} label="12" style={{ flexGrow: 0 }} />
          ))}
          <Badge color="green" size={size} icon="check" />
          <Badge color="red" size={size} icon="check" loading />
          <Badge color="red" size={size} />
        </Example>
      ))}
      {(
        [
          ['base', 'medium'],
          ['dark', 'small'],
          ['light', 'xsmall'],
        ] as const
      ).map(([tone, size]) => (
        <Example key={tone} title={`Tag, ${tone}, ${size}`} row>
          {(['mono', 'red', 'blue', 'green', 'yellow'] as const).map((color) => (
            <Tag key={color} color={color} tone={tone} size={size} label={color} />
          ))}
        </Example>
      ))}
      <Example title="Map markers" row>
        <MapPin type="label" label="Deliver here" color="blue" isPin />
        <MapPin type="icon" icon="store" color="red" isPin />
        <MapPin type="label" label="2 km" color="white" />
        <MapPin isPin />
        <LocationPuck isAccurate />
        <LocationPuck />
      </Example>
    </>
  )
}

/**
 * The action list mixes a section heading, ordinary entries and a destructive one, told apart by
 * type. English is marked as selected in the data and not through state, and the entries have no
 * handlers, so the mark stays where it is. Each entry needs its own key.
 */
function Content() {
  return (
    <>
      <Rows />
      <Example title="Divider">
        <Divider />
        <Divider size="thicker" color="active" />
        <Divider label="or continue with" />
      </Example>
      <Example title="Action list">
        <ActionList
          trackingId="actions"
          items={[
            { key: 'title', type: 'section', label: 'Language' },
            { key: 'en', label: 'English', icon: 'language', selected: true },
            { key: 'fr', label: 'Français', icon: 'language', disabled: true },
            { key: 'reset', type: 'destructive', label: 'Reset', icon: 'delete' },
          ]}
        />
      </Example>
      <Markers />
    </>
  )
}

export const section: Section = { title: 'Kit: lists and markers', Content }
