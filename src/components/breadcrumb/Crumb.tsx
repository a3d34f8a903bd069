/*
 * Draws one step of a breadcrumb as a tab with a rounded start. The parent decides which crumb is
 * active and which is last; the crumb only picks its colours and corners from that, translates its
 * text, and reports a press by its index.
 */
import { useTranslation } from 'react-i18next'
import { Pressable, Text, View } from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { fontSizeScale, textStyle } from '#/theme/typography'

type Props = {
  index: number
  text: string
  isCrumbActive: boolean
  isLastCrumb: boolean
  onCrumbPress?: (index: number) => void
  textNamespace?: string | string[]
}

const HEIGHT = 42
/**
 * Half the height, 21 of 42, turns the rounded ends into half circles.
 */
const RADIUS = HEIGHT / 2

export function Crumb({ index, text, isCrumbActive, isLastCrumb, onCrumbPress, textNamespace }: Props) {
  const { t } = useTranslation(textNamespace)
  const styles = useStyles()
  // Shared by the crumb and its `innerCurve`, which must have the same colour to look like one
  // shape.
  const ground = isCrumbActive ? styles.activeCrumbStyle : styles.inactiveCrumbStyle

  function handlePress() {
    // A press on the current step is ignored, so `onCrumbPress` hears only of moves to another
    // step.
    if (!isCrumbActive) onCrumbPress?.(index)
  }

  return (
    <Pressable
      testID={`crumb${index}`}
      role="tab"
      aria-selected={isCrumbActive}
      onPress={handlePress}
      style={[styles.crumbStyle, ground, isLastCrumb && styles.crumbEndRadius]}
    >
      <Text numberOfLines={1} style={[styles.crumbTextStyle, isCrumbActive && styles.activeCrumbTextStyle]}>
        {t(text)}
      </Text>
      {/* Fills the corners beside the next crumb's rounded start, so that the pills seem to overlap. */}
      {!isLastCrumb && <View style={[styles.innerCurve, ground]} />}
    </Pressable>
  )
}

/**
 * `innerCurve` is a 42 wide square with `right` at 1 - 42 = -41: it sticks out 41 under the next
 * crumb and overlaps its own by 1.
 */
const useStyles = createUseThemedStyles(({ colours, fontWeights }) => ({
  crumbStyle: {
    alignItems: 'center',
    borderBottomLeftRadius: RADIUS,
    borderTopLeftRadius: RADIUS,
    boxShadow: '-2px 0 6px rgba(0, 0, 0, 0.1)',
    flex: 1,
    flexDirection: 'row',
    height: HEIGHT,
    justifyContent: 'center',
  },
  crumbEndRadius: { borderBottomRightRadius: RADIUS, borderTopRightRadius: RADIUS },
  activeCrumbStyle: { backgroundColor: colours.activeColor },
  inactiveCrumbStyle: { backgroundColor: colours.white },
  crumbTextStyle: { ...textStyle(fontSizeScale.m, fontWeights.semibold).text, color: colours.actionDisabled },
  activeCrumbTextStyle: { color: colours.white },
  innerCurve: { height: HEIGHT, position: 'absolute', right: 1 - HEIGHT, width: HEIGHT },
}))
