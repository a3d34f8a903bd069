/*
 * Lays out an error card from ready-made texts: close button, icon, title, subtitle and a row of
 * buttons, with test ids built on one prefix. While `isLoading` is set, a spinner takes the place
 * of the whole card. The card has the alert role, and both texts also go to SpokenMessage.
 */
import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { CloseButton } from '#/components/buttons/CloseButton'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import type { SvgIconName } from '#/components/icons/svgIcons'
import { Spinner } from '#/components/notices/Spinner'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { AddressSearchButton, type AddressSearchButtonDescription } from './AddressSearchButton'

type Props = {
  testID: string
  /**
   * An empty title is left out altogether, while an empty subtitle still renders its text element.
   */
  title: string
  subtitle: string
  icon?: SvgIconName
  /**
   * A type may occur only once, because it serves as the React key. The buttons share one test id,
   * and each adds its own suffix: a card with the id "errors" has buttons named
   * "errors.button.button".
   */
  buttons: AddressSearchButtonDescription[]
  isLoading?: boolean
  onClose?: () => void
}

export function AddressSearchErrorItem({
  testID,
  title,
  subtitle,
  icon,
  buttons,
  isLoading,
  onClose,
}: Props) {
  const { t } = useTranslation('delivery-address')
  const styles = useStyles()
  // Has to follow the hooks, so that their order holds when loading starts or ends.
  if (isLoading) return <Spinner testID={`${testID}.loading`} style={styles.spinner} />

  return (
    <View testID={testID} role="alert" style={styles.block}>
      <SpokenMessage texts={[title, subtitle]} />
      {onClose && (
        <CloseButton
          testID={`${testID}.close-button`}
          label={t('Close', 'Close')}
          size={28}
          onPress={onClose}
          style={styles.close}
        />
      )}
      {icon && (
        <View testID={`${testID}.icon`} style={styles.icon}>
          <StaticSvgIcon name={icon} isUnstyled />
        </View>
      )}
      {title !== '' && (
        <Text testID={`${testID}.title`} style={styles.title}>
          {title}
        </Text>
      )}
      <Text testID={`${testID}.subtitle`} style={styles.subtitle}>
        {subtitle}
      </Text>
      <View style={styles.buttons}>
        {buttons.map((button, index) => (
          <AddressSearchButton
            key={button.type}
            {...button}
            testID={`${testID}.button`}
            hideMargin={index === buttons.length - 1}
          />
        ))}
      </View>
    </View>
  )
}

/**
 * `close` is positioned absolutely, so it takes no room in the column and does not push the icon
 * or title down; its `zIndex` keeps it above them.
 */
const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  spinner: { margin: spacing.extraLarge },
  block: { gap: spacing.medium, paddingTop: spacing.large },
  close: { position: 'absolute', right: 0, top: 0, zIndex: 1 },
  icon: { alignSelf: 'center' },
  title: { ...textStyle(fontSizes.cardTitle, 'semibold').text, color: colours.black, textAlign: 'center' },
  subtitle: { ...textStyle(fontSizes.bodyText).text, color: colours.darkGrey, textAlign: 'center' },
  buttons: { flexDirection: 'row', marginTop: spacing.small },
}))
