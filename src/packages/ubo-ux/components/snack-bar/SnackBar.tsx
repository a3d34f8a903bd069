/*
 * Passes the message to `SpokenMessage` and draws it through a `Portal`, pinned to the top or
 * bottom of the window. It has no timer and doesn't hide itself: the caller mounts it, answers
 * `onAction` and `onClose`, and unmounts it. Each button is drawn only when its callback is given.
 * `type` and `placement` reach the styles together as one `Look`.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { page } from '#/platform/page'
import { SafeAreaView } from '#/platform/safe-area'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTranslation } from '../../runtime/translation'
import { Button } from '../button/Button'
import { ButtonIcon } from '../button/ButtonIcon'
import { Portal } from '../portal/Portal'

/**
 * The `placement` values double as style properties and as names of safe-area edges, so a new
 * value must be valid as both.
 */
type Look = { type: 'neutral' | 'error'; placement: 'bottom' | 'top' }

type Props = Partial<Look> & {
  trackingId: string
  content?: string
  /**
   * Has an effect only together with `onAction`, as the button is not drawn without it.
   */
  actionLabel?: string
  onAction?: () => void
  onClose?: () => void
  style?: StyleProp<ViewStyle>
}

const MAX_WIDTH = 480

/** A short message over everything else, shown for as long as it is mounted. */
export function SnackBar({
  trackingId,
  content,
  type = 'neutral',
  placement = 'bottom',
  actionLabel = '',
  onAction,
  onClose,
  style,
}: Props) {
  const { t } = useTranslation()
  const styles = useStyles({ type, placement })

  // The container spans the whole width, so it lets touches through: what lies beside the bar
  // stays usable, while the bar and its buttons still take presses. It keeps clear of the side
  // insets and of the one edge it is pinned to.
  return (
    <>
      {/* Outside the portal, which draws its content anew in each window that opens above. */}
      <SpokenMessage texts={[content]} />
      <Portal>
        <SafeAreaView edges={[placement, 'left', 'right']} style={[styles.container, touches.passThrough]}>
          <View role="alert" style={[styles.snackBar, style]}>
            <Text testID={`${trackingId}.content`} style={styles.content}>
              {content}
            </Text>
            {onAction && (
              <Button
                trackingId={`${trackingId}.action`}
                testID={`${trackingId}.action-button`}
                type="overlayAlphaAlt"
                size="small"
                label={actionLabel}
                onPress={onAction}
              />
            )}
            {onClose && (
              <ButtonIcon
                trackingId={`${trackingId}.close`}
                testID={`${trackingId}.close-button`}
                type="overlayAlphaAlt"
                size="small"
                icon="close"
                accessibilityLabel={t('close')}
                onPress={onClose}
              />
            )}
          </View>
        </SafeAreaView>
      </Portal>
    </>
  )
}

// A browser honours "box-none" only in a registered style sheet.
const touches = StyleSheet.create({ passThrough: { pointerEvents: 'box-none' } })

/**
 * The computed key becomes `bottom: 0` or `top: 0`. `flex: 1` stretches the bar across the row
 * until `maxWidth` stops it, and `justifyContent` then centres it: in a row 1000 wide, 520 are
 * left over, 260 on each side. `paddingLeft` overrides `padding` on the side where the text
 * starts.
 */
const useStyles = createUseStyles(
  ({ borders, colors, shadows, size, text, zIndex }, { type, placement }: Look) => ({
    container: {
      ...page.pinnedToWindow,
      [placement]: 0,
      width: '100%',
      flexDirection: 'row',
      justifyContent: 'center',
      zIndex: zIndex.snackBar,
    },
    snackBar: {
      ...shadows.lg,
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: size[1400],
      maxWidth: MAX_WIDTH,
      margin: size[400],
      padding: size[250],
      paddingLeft: size[400],
      borderRadius: borders.radius.sm,
      backgroundColor: type === 'error' ? colors.fill.negative : colors.fill.neutral,
    },
    content: { ...text.body.md.book, flex: 1, color: colors.content.primaryInverted },
  }),
)
