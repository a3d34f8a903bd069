/*
 * Shows a message bar at the top of the screen, with an optional link text and an optional close
 * button. The message and the link form one press target that calls `onPress`, while closing has
 * its own handler and tracking id. The bar keeps no state, so the caller removes it after
 * `onClose`.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from '#/platform/safe-area'
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useTranslation } from '../../runtime/translation'
import { ButtonIcon } from '../button/ButtonIcon'

/**
 * The values are keys into the theme's `size` scale. `aroundText` is the margin above and below
 * the text, and `afterClose` the padding to the right of the close button.
 */
const SPACING = {
  md: { aroundText: 250, afterClose: 150 },
  sm: { aroundText: 150, afterClose: 50 },
} as const

type Size = keyof typeof SPACING

type Props = {
  trackingId: string
  size: Size
  text?: string
  link?: string
  onPress?: () => void
  onClose?: () => void
  testID?: string
  style?: StyleProp<ViewStyle>
}

export function AnnouncementBar({ trackingId, size, text, link, onPress, onClose, testID, style }: Props) {
  const { t } = useTranslation()
  // The top inset is a style input, because the space to keep clear depends on the device.
  const styles = useStyles({ size, topInset: useSafeAreaInsets().top })

  // Without a close button, `extraSpacing` raises the right padding to match the left, which keeps
  // the text centred. Without `onPress`, the text has no button role. The no-break space ties the
  // link's first word to the end of the message, and an empty `link` adds neither.
  return (
    <View testID={testID} style={styles.safeArea}>
      <View style={[styles.container, !onClose && styles.extraSpacing, style]}>
        <ReportingPressable
          trackingId={trackingId}
          testID={partId(testID, 'text-container-button')}
          component="AnnouncementBar"
          role={onPress && 'button'}
          onPress={onPress}
          style={styles.textContainer}
        >
          <Text style={styles.text}>
            {text}
            {!!link && (
              <>
                {'\u00A0'}
                <Text style={styles.link}>{link}</Text>
              </>
            )}
          </Text>
        </ReportingPressable>
        {onClose && (
          <ButtonIcon
            trackingId={`${trackingId}.close`}
            testID={partId(testID, 'close-button')}
            type="overlayAlphaAlt"
            size="xsmall"
            icon="close"
            accessibilityLabel={t('close')}
            onPress={onClose}
          />
        )}
      </View>
    </View>
  )
}

/**
 * The inset is padding on the outer view, while the background belongs to the inner one, so the
 * bar's colour starts below the inset. The caller's `style` also applies to the inner view.
 */
const useStyles = createUseStyles((theme, { size, topInset }: { size: Size; topInset: number }) => ({
  safeArea: { paddingTop: topInset },
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.size[100],
    paddingLeft: theme.size[1000],
    paddingRight: theme.size[SPACING[size].afterClose],
    backgroundColor: theme.colors.content.primary,
  },
  extraSpacing: { paddingRight: theme.size[1000] },
  textContainer: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: theme.size[SPACING[size].aroundText],
  },
  text: {
    ...theme.text.body[size].demi,
    flexShrink: 1,
    color: theme.colors.content.primaryInverted,
    textAlign: 'center',
  },
  link: { ...theme.text.body[size].book, textDecorationLine: 'underline' },
}))
