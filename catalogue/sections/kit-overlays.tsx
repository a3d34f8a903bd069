/*
 * Demonstrates the kit's modals, sheets, tooltips, snack bars and popover, each opened by a
 * button. Two patterns are used: dialogs and tooltips stay in the tree and are switched by a
 * visible flag, while snack bars and the popover are mounted on opening and removed on closing. In
 * both cases the state lives beside the button, and the overlay gets a callback to end its own
 * display. Modal and sheet run through the same set of variants, so they can be compared one to
 * one.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import {
  ActionList,
  baseTheme,
  Button,
  Modal,
  type ModalProps,
  Popover,
  Select,
  Sheet,
  SnackBar,
  Tooltip,
} from '#/packages/ubo-ux'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * The trailing space matters: the scrolling variant repeats this text 40 times, and the sentences
 * would otherwise run together.
 */
const TERMS = 'Delivery prices include a service fee, and may differ from store to store. '
const TIMES = ['5:30 pm', '5:45 pm', '6:00 pm', '6:15 pm', '6:30 pm', '6:45 pm'].map((label) => ({
  label,
  value: label,
}))

/** A button that mounts an overlay and hands it the way to close itself. */
function Opener({
  label,
  children,
}: {
  label: string
  /**
   * A function and not plain elements, so that the overlay is created only while open and can
   * receive both the close callback and the button's view. The anchor is typed as nullable because
   * there is no view before the button mounts.
   */
  children: (close: () => void, anchor: View | null) => ReactNode
}) {
  // Closing unmounts the overlay, so it starts afresh the next time it is opened.
  const [isOpen, setOpen] = useState(false)
  // Held in state and not in a ref object: the setter is passed as the button's ref, so React
  // calls it with the view on mount and the component renders again with the anchor known. By the
  // time a press can open the overlay, the view is there.
  const [anchor, setAnchor] = useState<View | null>(null)

  return (
    <>
      <Button
        ref={setAnchor}
        trackingId="open"
        type="secondary"
        size="small"
        label={label}
        onPress={() => setOpen(true)}
      />
      {isOpen && children(() => setOpen(false), anchor)}
    </>
  )
}

/**
 * Starts undefined, which shows the placeholder; after that the chosen label is also the value.
 * Each instance keeps its own time.
 */
function TimeSelect({ label }: { label: string }) {
  const [time, setTime] = useState<string>()
  return (
    <Select
      trackingId="time"
      label={label}
      placeholder="Choose a time"
      options={TIMES}
      selected={time}
      onSelect={setTime}
    />
  )
}

/**
 * Builds the props of all seven variants around one close callback, so each button and close
 * control ends the same dialog. The tracking id is left out of the type because the caller adds
 * it.
 */
function dialogVariants(close: () => void): Record<string, Omit<ModalProps, 'trackingId'>> {
  const primaryButtonProps = { type: 'primary', label: 'Got it', onPress: close } as const
  const secondaryButtonProps = { type: 'secondary', label: 'Not now', onPress: close } as const
  // The common starting point. Variants spread it first and then override, so a field named after
  // the spread wins.
  const basics = {
    title: 'About our pricing',
    onClose: close,
    children: <Text style={styles.body}>{TERMS}</Text>,
    primaryButtonProps,
  }

  // The picture variant sets the title to undefined to remove the inherited one, as leaving the
  // field out would keep it. The form variant nests a select and a snack bar inside the dialog,
  // which shows overlays opened from within another overlay.
  return {
    single: basics,
    stacked: { ...basics, footerType: 'stacked', secondaryButtonProps, onBack: close, scrimType: 'subtle' },
    tabular: {
      ...basics,
      footerType: 'tabular',
      secondaryButtonProps,
      footerDivider: false,
      scrimType: 'subtler',
    },
    custom: {
      ...basics,
      footerType: 'custom',
      footerComponent: <Text style={styles.body}>A footer of its own</Text>,
      scrimType: 'subtlest',
      align: 'top',
    },
    scrolling: { ...basics, hasScroll: true, children: <Text style={styles.body}>{TERMS.repeat(40)}</Text> },
    picture: {
      ...basics,
      title: undefined,
      headerOverlay: true,
      footerOverlay: true,
      onBack: close,
      children: <View style={styles.picture} />,
    },
    form: {
      ...basics,
      title: 'Order for later',
      footerType: 'none',
      children: (
        <View style={styles.form}>
          <TimeSelect label="Pickup time" />
          <Opener label="Save time">
            {(hide) => <SnackBar trackingId="saved" placement="top" content="Time saved." onClose={hide} />}
          </Opener>
        </View>
      ),
    },
  }
}

/**
 * Takes the dialog component as a prop, so the same seven buttons serve for modal and sheet,
 * fourteen in total.
 */
function Dialogs({ name, Dialog }: { name: string; Dialog: (props: ModalProps) => ReactNode }) {
  // Holds the name of the open variant, so at most one dialog per group is visible; undefined
  // matches no name and hides them all. Pressing "Modal: tabular" stores 'tabular', and only that
  // dialog's comparison becomes true.
  const [shown, setShown] = useState<string>()
  const close = () => setShown(undefined)

  return (
    <Example title={name} row>
      {Object.entries(dialogVariants(close)).map(([variant, props]) => (
        <View key={variant}>
          <Button
            trackingId="open"
            type="secondary"
            size="small"
            label={`${name}: ${variant}`}
            onPress={() => setShown(variant)}
          />
          <Dialog trackingId="dialog" visible={shown === variant} onBackgroundPress={close} {...props} />
        </View>
      ))}
    </Example>
  )
}

/**
 * The button is the tooltip's child and so the thing it points at. Pressing it only ever shows the
 * tip; hiding is left to the tooltip's close callback.
 */
function TailTooltip({ position }: { position: 'above' | 'below' | 'left' | 'right' }) {
  const [visible, setVisible] = useState(false)
  return (
    <Tooltip
      trackingId="tip"
      type="tail"
      position={position}
      width={150}
      content="Reorder in one tap"
      visible={visible}
      onClose={() => setVisible(false)}
    >
      <Button
        trackingId="open"
        type="secondary"
        size="small"
        label={`Tail ${position}`}
        onPress={() => setVisible(true)}
      />
    </Tooltip>
  )
}

/**
 * Tooltip buttons are placed to leave room for the tip: the one opening to the right sits at the
 * left edge and the other at the right edge, so both open towards the middle. The plain tooltip is
 * given no visible flag and is meant to follow the pointer. In the popover, choosing a language
 * runs the same close callback as dismissing it, and the choice is not stored.
 */
function Content() {
  return (
    <>
      <Dialogs name="Modal" Dialog={Modal} />
      <Dialogs name="Sheet" Dialog={Sheet} />
      <Example title="Tooltip" row>
        <View style={styles.spread}>
          <TailTooltip position="right" />
          <TailTooltip position="left" />
        </View>
        <View style={styles.centred}>
          <TailTooltip position="above" />
          <TailTooltip position="below" />
        </View>
        <View style={styles.centred}>
          <Tooltip type="plain" position="below" content="Shown under the pointer">
            <Text style={baseTheme.text.body.md.book}>Hover here</Text>
          </Tooltip>
        </View>
      </Example>
      <Example title="SnackBar" row>
        <Opener label="With action">
          {(close) => (
            <SnackBar
              trackingId="removed"
              content="Garlic bread removed."
              actionLabel="Undo"
              onAction={close}
              onClose={close}
            />
          )}
        </Opener>
        <Opener label="Error on top">
          {(close) => (
            <SnackBar
              trackingId="failed"
              type="error"
              placement="top"
              content="That voucher has expired."
              onClose={close}
            />
          )}
        </Opener>
      </Example>
      <Example title="Popover">
        <Opener label="Languages">
          {(close, anchor) => (
            <Popover trackingId="languages" anchorEl={anchor} gap={200} onClose={close}>
              <ActionList
                trackingId="languages"
                items={['English', 'Nederlands'].map((label) => ({ key: label, label, onSelect: close }))}
              />
            </Popover>
          )}
        </Opener>
        <TimeSelect label="Delivery time" />
      </Example>
    </>
  )
}

export const section: Section = { title: 'Kit: overlays', Content }

/**
 * The body style copies the theme's text style and adds padding, leaving the theme object itself
 * unchanged.
 */
const styles = StyleSheet.create({
  body: { ...baseTheme.text.body.md.book, padding: 16 },
  picture: { backgroundColor: baseTheme.colors.fill.brand, height: 280 },
  form: { gap: 16, padding: 16 },
  spread: { flexDirection: 'row', justifyContent: 'space-between', width: '100%' },
  centred: { flexDirection: 'row', gap: 12, justifyContent: 'center', width: '100%' },
})
