/*
 * Lays out the top edge of a dialog. Title bar and buttons are siblings in a fragment, so the
 * buttons take their corner offsets from the parent that hosts this component and stay put when
 * there is no bar. They follow the bar in the tree and are therefore drawn over it.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { useTranslation } from '../../runtime/translation'
import { ButtonIcon } from '../button/ButtonIcon'

export type DialogHeaderProps = {
  trackingId: string
  title?: string
  /** Floats the title bar over the top of the body. */
  headerOverlay?: boolean
  onBack?: () => void
  onClose?: () => void
  /**
   * Used for the two buttons only: 'dialog' gives 'dialog.back-button' and 'dialog.close-button'.
   */
  testID?: string
}

type TitleSize = 'lg' | 'xl'

/** The title bar and the two corner buttons of a dialog; each shows without the others. */
export function DialogHeader({
  trackingId,
  title,
  titleSize,
  headerOverlay = false,
  onBack,
  onClose,
  testID,
}: DialogHeaderProps & { titleSize: TitleSize }) {
  const { t } = useTranslation()
  const styles = useStyles(titleSize)
  // Without a title there is no bar behind the buttons, so above a body they take the 'overlay'
  // type, which brings its own fill and shadow. With a title the bar is their background and
  // 'tertiary' is enough.
  const buttonType = headerOverlay && !title ? 'overlay' : 'tertiary'

  return (
    <>
      {!!title && (
        <View style={[styles.header, headerOverlay && styles.floating]}>
          <Text role="heading" style={[styles.title, (onBack ?? onClose) && styles.betweenButtons]}>
            {title}
          </Text>
        </View>
      )}
      {onBack && (
        <ButtonIcon
          trackingId={`${trackingId}.back`}
          testID={partId(testID, 'back-button')}
          type={buttonType}
          size="small"
          icon="arrow-back-ios-new"
          accessibilityLabel={t('back')}
          onPress={onBack}
          style={styles.back}
        />
      )}
      {onClose && (
        <ButtonIcon
          trackingId={`${trackingId}.close`}
          testID={partId(testID, 'close-button')}
          type={buttonType}
          size="small"
          icon="close"
          accessibilityLabel={t('close')}
          onPress={onClose}
          style={styles.close}
        />
      )}
    </>
  )
}

/**
 * A single handler is enough for `betweenButtons` to set margins on both sides, which keeps the
 * title centred even with one button. `floating` states its width because an absolutely positioned
 * view no longer stretches to its parent.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }, titleSize: TitleSize) => ({
  header: {
    alignItems: 'center',
    padding: size[400],
    borderBottomWidth: borders.width.thin,
    borderBottomColor: colors.border.secondary,
    backgroundColor: colors.surface.primary,
  },
  floating: { position: 'absolute', top: 0, width: '100%' },
  title: {
    ...text.label[titleSize].demi,
    fontWeight: text.primitives.fontWeight.demi,
    color: colors.content.primary,
    textAlign: 'center',
  },
  betweenButtons: { marginHorizontal: size[700] },
  back: { position: 'absolute', top: size[200], left: size[200], borderWidth: 0 },
  close: { position: 'absolute', top: size[200], right: size[200], borderWidth: 0 },
}))
