/*
 * A card whose title row folds and unfolds its content. `useFolding` owns the state: a press on
 * the title row calls its `toggle`, which reports to `onToggleExpanded`, turns the chevron and
 * flips `expanded`; the card then hides or shows the body through styles alone. The caller can
 * also fold it by changing `startCollapsed`, which takes the same path.
 */
import type { ReactNode } from 'react'
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native'
import { accessibilityLabelGenerator } from '#/ordering/menu/shortTexts'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import type { FontWeight } from '#/theme/typography'
import { useThemeParams } from '#/theme/useThemeParams'
import { Touchable } from '../buttons/Touchable'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'
import { prefixedId } from '../testIds'
import { StandardText } from '../text/StandardText'
import { InformationButton } from './InformationButton'
import { useFolding } from './useFolding'

type Props = {
  primaryTitle?: string
  secondaryTitle?: string | null
  /** The starting state; a later change folds or unfolds the card. */
  startCollapsed?: boolean
  /**
   * Gets the new state, true for unfolded, whether the user or a change of `startCollapsed` caused
   * it.
   */
  onToggleExpanded?: (expanded: boolean) => void
  /**
   * The information button appears only with this handler and without a secondary title; an empty
   * or null title counts as none.
   */
  onInformationToggle?: () => void
  primaryFontWeight?: FontWeight
  secondaryFontWeight?: FontWeight
  /**
   * Drops only the padding at the sides of the content; the margin of 10 below it stays.
   */
  noPadding?: boolean
  noShadow?: boolean
  /**
   * Goes on the title row, over its default padding, and not on the content.
   */
  cardPadding?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  /**
   * Styles the content's box, while `style` goes on the outer box with the shadow. The folded
   * style comes after this one, so a `display` or `height` given here can't reveal folded content.
   */
  containerStyle?: StyleProp<ViewStyle>
  children?: ReactNode
  testID?: string
}

export function CollapsableTitledCard(props: Props) {
  const {
    primaryTitle,
    secondaryTitle,
    startCollapsed = false,
    onToggleExpanded,
    onInformationToggle,
  } = props
  const {
    primaryFontWeight = 'semibold',
    secondaryFontWeight = 'light',
    noPadding = false,
    noShadow = false,
  } = props
  const { cardPadding, style, containerStyle, children, testID } = props
  const styles = useStyles({ noPadding, noShadow })
  // Only the primary title starts smaller with large fonts, 16 instead of 22; the secondary one
  // keeps 22.
  const { largeFonts } = useThemeParams()
  // `rotate` runs from 0deg when folded to 90deg when unfolded, and is fed to the chevron's
  // transform.
  const { expanded, toggle, rotate } = useFolding(startCollapsed, onToggleExpanded)

  const id = (part: string) => prefixedId(`collapsable.${part}.`, testID)
  // Both titles in one label, used for the group and for the button within it, so a screen reader
  // names them alike.
  const label = accessibilityLabelGenerator([primaryTitle, secondaryTitle])

  return (
    <View testID={id('shadowContainer')} role="group" aria-label={label} style={[styles.outer, style]}>
      <View testID={id('card')} style={styles.card}>
        <Touchable
          testID={id('touchable')}
          role="button"
          aria-label={label}
          aria-expanded={expanded}
          onPress={toggle}
        >
          <View testID={id('title')} style={[styles.titleRow, cardPadding]}>
            <View style={styles.titles}>
              <StandardText
                testID={id('title.primary')}
                text={primaryTitle}
                fontSize={largeFonts ? '16' : '22'}
                weight={primaryFontWeight}
                style={styles.title}
              />
              <StandardText
                testID={id('title.secondary')}
                text={secondaryTitle}
                fontSize="22"
                weight={secondaryFontWeight}
                style={styles.secondaryTitle}
              />
              {onInformationToggle && !secondaryTitle && (
                <InformationButton testID={id('informationbutton.toggle')} onPress={onInformationToggle} />
              )}
            </View>
            <Animated.View testID={id('icon')} style={{ transform: [{ rotate }] }}>
              <StaticSvgIcon name="chevron" isUnstyled />
            </Animated.View>
          </View>
        </Touchable>
        {/* Folded content stays mounted, so that it keeps its state. */}
        <View testID={id('children')} style={[styles.body, containerStyle, !expanded && styles.folded]}>
          {children}
        </View>
      </View>
    </View>
  )
}

/**
 * The two flags arrive as the hook's argument, so the styles depend on the props as well as on the
 * theme. `titles` wraps, which moves a secondary title that doesn't fit onto a line of its own,
 * while the chevron stays outside that box and keeps its place at the end of the row.
 */
const useStyles = createUseThemedStyles(
  (theme, { noPadding, noShadow }: { noPadding: boolean; noShadow: boolean }) => {
    const { colours, spacing } = theme
    const cards = cardStyles(theme)
    return {
      outer: {
        ...(noShadow ? cards.noShadow : cards.shadowContainer),
        marginHorizontal: 10,
        marginVertical: spacing.small,
      },
      card: cards.card,
      titleRow: {
        alignItems: 'center',
        flexDirection: 'row',
        gap: spacing.medium,
        minHeight: 56,
        paddingHorizontal: spacing.extraLarge,
        paddingVertical: spacing.small,
      },
      titles: {
        alignItems: 'center',
        columnGap: spacing.medium,
        flex: 1,
        flexDirection: 'row',
        flexWrap: 'wrap',
      },
      title: { color: colours.black, flexShrink: 1 },
      secondaryTitle: { color: colours.darkGrey, flexShrink: 1 },
      body: { marginBottom: 10, paddingHorizontal: noPadding ? 0 : spacing.medium },
      folded: { display: 'none', height: 0 },
    }
  },
)
