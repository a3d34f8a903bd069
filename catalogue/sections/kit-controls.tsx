/*
 * Shows the kit's buttons, chips, toggles, tiles and steppers in their types, sizes and states.
 * Buttons are static, while the selection controls and the steppers run on local state. Within
 * each of those two groups the controls share their state, so one press updates several of them
 * together. Shared props are spread first and the varying ones written after, so an example states
 * just what sets it apart.
 */
import { useState } from 'react'
import { Text } from 'react-native'
import {
  baseTheme,
  Button,
  ButtonIcon,
  Checkbox,
  Chip,
  Radio,
  ServiceToggle,
  Stepper,
  Tile,
} from '#/packages/ubo-ux'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * Each entry serves as the button's type, label, tracking id and React key, so entries must be
 * unique. The const assertion keeps them as literals that the type prop accepts.
 */
const TYPES = [
  'primary',
  'accent',
  'secondary',
  'tertiary',
  'neutral',
  'overlay',
  'overlayAlpha',
  'overlayAlphaAlt',
  'destructive',
  'destructiveAlt',
] as const
const SIZES = ['large', 'medium', 'small', 'xsmall'] as const
/**
 * The item keys are what the toggle's active value is compared with, so the starting service
 * 'delivery' has to be one of them. The second toggle copies this list into a new array with a
 * disabled third item, leaving the constant unchanged.
 */
const SERVICES = [
  { itemKey: 'delivery', label: 'Delivery', icon: 'electric-moped-custom', iconActiveColor: 'brand' },
  { itemKey: 'pickup', label: 'Pick up', icon: 'store', iconActiveColor: 'brandAlt' },
] as const

/**
 * The outer loop runs once for enabled and once for disabled, giving 2 × 10 buttons. The flag is
 * turned into a string because React's key type has no boolean. Only overlayAlphaAlt gets a
 * neutral background behind it; for the other types the style is false, which React Native
 * ignores. The size groups then pair two labelled buttons with an icon button.
 */
function Buttons() {
  return (
    <>
      {[false, true].map((disabled) => (
        <Example key={String(disabled)} title={disabled ? 'Disabled buttons' : 'Button types'} row>
          {TYPES.map((type) => (
            <Button
              key={type}
              trackingId={type}
              type={type}
              size="small"
              label={type}
              disabled={disabled}
              style={type === 'overlayAlphaAlt' && { backgroundColor: baseTheme.colors.fill.neutral }}
            />
          ))}
        </Example>
      ))}
      {SIZES.map((size) => (
        <Example key={size} title={size} row>
          <Button trackingId={size} type="primary" size={size} label="Add" iconLeft="add" />
          <Button trackingId={size} type="accent" size={size} label="Order now" weight="strong" />
          <ButtonIcon trackingId={size} type="overlay" size={size} icon="close" accessibilityLabel="Close" />
        </Example>
      ))}
      <Example title="Alignment">
        {(['left', 'center', 'right'] as const).map((align) => (
          <Button
            key={align}
            trackingId={align}
            type="secondary"
            size="medium"
            align={align}
            labelLeft="2"
            label="Checkout"
            labelRight="$24.90"
            iconRight="chevron-right"
          />
        ))}
      </Example>
    </>
  )
}

/**
 * A single flag drives the chips, the first checkbox and the radios. It starts true, so "Spicy",
 * "Extra cheese" and "Now" are on while "Vegan" and "Later", which read its opposite, are off; one
 * press swaps the two sets. The intermediate and preselected checkboxes have a fixed state and do
 * not follow it.
 */
function Selections() {
  const [isOn, setOn] = useState(true)
  const [service, setService] = useState('delivery')
  // Rebuilt on each render, so the handler flips the value currently on screen.
  const toggle = { trackingId: 'toggle', onPress: () => setOn(!isOn) }
  // The state setter is itself the handler: the key that the toggle passes to onPress becomes the
  // active service, in both toggles at once.
  const services = { trackingId: 'service', active: service, onPress: setService }

  return (
    <>
      {(['filled', 'outlined', 'minimal'] as const).map((type) => (
        <Example key={type} title={`Chip, ${type}`} row>
          <Chip {...toggle} type={type} size="md" label="Spicy" iconLeft="check" selected={isOn} />
          <Chip {...toggle} type={type} label="Vegan" iconRight="close" selected={!isOn} />
          <Chip {...toggle} type={type} size="xs" label="Sold out" disabled />
        </Example>
      ))}
      <Example title="Service toggle">
        <ServiceToggle {...services} items={SERVICES} />
        <ServiceToggle
          {...services}
          items={[...SERVICES, { itemKey: 'dine-in', label: 'Dine in', icon: 'local-pizza', disabled: true }]}
        />
      </Example>
      <Example title="Checkbox and radio">
        <Checkbox
          {...toggle}
          label="Extra cheese"
          helpText="Adds $2.00"
          state={isOn ? 'selected' : 'unselected'}
        />
        <Checkbox {...toggle} label="Some toppings" state="intermediate" />
        <Checkbox {...toggle} label="Included" state="preselected" />
        <Checkbox {...toggle} label="Unavailable" disabled />
        <Radio {...toggle} label="Now" checked={isOn} />
        <Radio {...toggle} label="Later" checked={!isOn} />
        <Radio {...toggle} label="Tomorrow" disabled />
      </Example>
      <Example title="Tile" row>
        {['plain', 'active', 'required', 'disabled'].map((look) => (
          <Tile
            {...toggle}
            key={look}
            active={look === 'active'}
            required={look === 'required'}
            disabled={look === 'disabled'}
            style={{ padding: 12 }}
          >
            <Text style={baseTheme.text.label.md.demi}>{look}</Text>
          </Tile>
        ))}
      </Example>
    </>
  )
}

/**
 * Three steppers show one quantity, so a press on one changes the number in the others. Only the
 * first also accepts typed input, whose value goes directly into the state.
 */
function Steppers() {
  const [quantity, setQuantity] = useState(1)
  // The limits are handed to the stepper and are not checked by the handlers below, which add or
  // subtract one unconditionally.
  const stepper = {
    trackingId: 'quantity',
    accessibilityLabel: 'Quantity',
    quantity,
    min: 0,
    max: 20,
    // Counts from the quantity of the current render: starting at 1, add gives 2 and minus gives
    // 0, the lowest value allowed.
    onAdd: () => setQuantity(quantity + 1),
    onMinus: () => setQuantity(quantity - 1),
  }
  return (
    <Example title="Stepper" row>
      <Stepper {...stepper} type="primary" size="medium" onInputChange={setQuantity} />
      <Stepper {...stepper} type="primary" size="small" destructive collapsible />
      <Stepper {...stepper} type="secondary" size="small" />
    </Example>
  )
}

function Content() {
  return (
    <>
      <Buttons />
      <Selections />
      <Steppers />
    </>
  )
}

export const section: Section = { title: 'Kit: buttons and selection', Content }
