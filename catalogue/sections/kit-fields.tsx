/*
 * Shows search boxes, text fields, text areas and selects in their plain, error, success, disabled
 * and slim looks. The kit fields are controlled, so thin wrappers own the value and let the
 * samples be typed into. A wrapper takes the field's own props, uses the given value as a starting
 * point and passes the rest through.
 */
import { type ComponentProps, useState } from 'react'
import { Search, Select, TextField, TextFieldArea } from '#/packages/ubo-ux'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * Today's value is 0, so "nothing chosen" has to be undefined; a truthiness test would take Today
 * for an empty selection.
 */
const DAYS = [
  { label: 'Today', value: 0 },
  { label: 'Tomorrow', value: 1 },
  { label: 'Sunday (closed)', value: 2, disabled: true },
]

/**
 * Shared by the text fields and the selects. Under the const assertion an entry has only the keys
 * written on it, which is why the code below asks with "in" instead of reading a flag that may not
 * exist.
 */
const STATES = [
  { label: 'Plain', hint: 'A hint' },
  { label: 'Error', hint: 'This is required', hasError: true },
  { label: 'Success', hint: 'Looks good', hasSuccess: true },
  { label: 'Disabled', hint: 'Not for this order', disabled: true },
  { label: 'Slim', size: 'slim' },
] as const

/**
 * The tracking id is removed because the wrappers supply it themselves through useText.
 */
type Variant<Props> = Omit<Props, 'trackingId'>

/**
 * The argument is read on the first render only; a later change of the wrapper's value prop does
 * not replace what was typed. An undefined value becomes an empty string.
 */
function useText(initialValue = '') {
  const [value, onChangeText] = useState(initialValue)
  return { trackingId: 'field', value, onChangeText }
}

/**
 * The live text is spread last so that it wins over the caller's props. A clear handler is passed
 * only while there is something to clear.
 */
function LiveTextField({ value, ...props }: Variant<ComponentProps<typeof TextField>>) {
  const text = useText(value)
  return <TextField {...props} {...text} onClear={text.value ? () => text.onChangeText('') : undefined} />
}

function LiveTextFieldArea({ value, ...props }: Variant<ComponentProps<typeof TextFieldArea>>) {
  return <TextFieldArea {...props} {...useText(value)} />
}

/**
 * The prefix stands before the spread, so a caller can replace it. Unlike the text field, this one
 * passes a clear handler even when empty.
 */
function LiveSearch({ value, ...props }: Variant<ComponentProps<typeof Search>>) {
  const text = useText(value)
  return <Search prefix="search" {...props} {...text} onClear={() => text.onChangeText('')} />
}

/**
 * Only the success look starts with a choice, 0 for Today; the others start undefined and show the
 * placeholder.
 */
function DaySelect({ state }: { state: (typeof STATES)[number] }) {
  const [day, setDay] = useState('hasSuccess' in state ? 0 : undefined)
  return (
    <Select
      {...state}
      trackingId="day"
      prefix="event"
      placeholder="Choose a day"
      options={DAYS}
      selected={day}
      onSelect={setDay}
    />
  )
}

/**
 * The error field starts empty to suit its hint "This is required"; the other states start with a
 * street name.
 */
function Content() {
  const mapToggle = { icon: 'map', accessibilityLabel: 'Switch to map view' } as const
  return (
    <>
      <Example title="Search">
        <LiveSearch placeholder="Search for an address" suffix={mapToggle} />
        <LiveSearch placeholder="Postcode" mask="999-9999" isOverlay />
        <LiveSearch placeholder="Suburb" value="Nowhere" hasError isOverlay />
        <LiveSearch placeholder="Street" value="Basil Lane" suffix={mapToggle} disabled />
      </Example>
      <Example title="TextField">
        {STATES.map((state) => (
          <LiveTextField
            key={state.label}
            {...state}
            placeholder="Street"
            value={'hasError' in state ? '' : 'Basil Lane'}
          />
        ))}
        <LiveTextField label="Masked" placeholder="Phone" mask="9999 999 999" inputMode="tel" />
      </Example>
      <Example title="TextFieldArea">
        <LiveTextFieldArea label="Delivery notes" value="Ring twice." length={200} />
        <LiveTextFieldArea size="slim" placeholder="Anything else?" hint="This is required" hasError />
      </Example>
      <Example title="Select">
        {STATES.map((state) => (
          <DaySelect key={state.label} state={state} />
        ))}
      </Example>
    </>
  )
}

export const section: Section = { title: 'Kit: fields', Content }
