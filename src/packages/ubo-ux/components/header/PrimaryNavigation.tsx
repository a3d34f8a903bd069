/*
 * Shows navigation items as a horizontal menu that scrolls when they don't fit. The parent owns
 * the selection: a press only passes the item's key to `onSelect`, and the highlight moves once a
 * new `selected` comes back.
 */
import { ScrollView, Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useTranslation } from '../../runtime/translation'
import type { TabItem } from '../tabs/Tab'

/**
 * `Header` passes this same shape to `Tabs` on a phone, so a change here affects both displays.
 */
export type NavigationProps = {
  items: readonly TabItem[]
  /**
   * Compared with each item's key. If it is absent or matches none, no item is marked as selected.
   */
  selected?: string
  onSelect: (key: string) => void
}

type Props = NavigationProps & { trackingId: string; onOwnRow?: boolean }

/** The header's navigation on tablets and desktops. */
export function PrimaryNavigation({ trackingId, items, selected, onSelect, onOwnRow = false }: Props) {
  const { t } = useTranslation()
  const styles = useStyles()

  // The entries share one tracking id, such as "site.navigate", so the key reaches `onSelect` but
  // not that id. The label is drawn by a function because its colour also depends on hover.
  return (
    <ScrollView
      role="navigation"
      aria-label={t('navigation')}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={onOwnRow ? styles.ownRow : styles.inline}
      contentContainerStyle={styles.content}
    >
      <View role="menu" style={[styles.menu, onOwnRow && styles.roomyMenu]}>
        {items.map(({ key, label }) => (
          <ReportingPressable
            key={key}
            trackingId={`${trackingId}.navigate`}
            component="Header"
            role="menuitem"
            aria-label={label}
            accessibilityState={{ selected: key === selected }}
            onPress={() => onSelect(key)}
          >
            {({ hovered }) => (
              <Text style={[styles.label, (hovered || key === selected) && styles.highlighted]}>{label}</Text>
            )}
          </ReportingPressable>
        ))}
      </View>
    </ScrollView>
  )
}

/**
 * `inline` fills what the row leaves free. `flexGrow` on the content lets a short menu be centred,
 * while a long one can still outgrow the view and scroll.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }) => ({
  inline: { flex: 1 },
  ownRow: { borderTopWidth: borders.width.thin, borderTopColor: colors.border.secondary },
  content: { flexGrow: 1, justifyContent: 'center' },
  menu: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: size[200] },
  roomyMenu: { paddingVertical: size[450] },
  label: { ...text.heading.md.bold, marginHorizontal: size[300], textTransform: 'uppercase' },
  highlighted: { color: colors.content.brandAlt },
}))
