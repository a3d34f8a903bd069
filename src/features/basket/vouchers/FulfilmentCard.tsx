/*
 * Draws a pressable row with a plus sign in a box beside the prompt's text. It keeps no state: a
 * press anywhere on the row goes to `onPress`, and `light` only changes colours.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StandardText } from '#/components/text/StandardText'
import { colours } from '#/theme/colours'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

type Props = {
  text?: string
  /** For a card on a dark ground. */
  light?: boolean
  onPress: () => void
  /**
   * Goes into the test id of the inner text only. The row builds its own from `text`, so two cards
   * with the same text share that id.
   */
  testID: string
}

/** The prompt of a voucher's slot that still waits for a product. */
export function FulfilmentCard({ text = '', light = false, onPress, testID }: Props) {
  const { t } = useTranslation('basket')
  const styles = useStyles({ light })

  // The prompt is filled into the translated label. With the default wording, "Choose a drink" is
  // read as "fullfillment Choose a drink".
  return (
    <Touchable
      testID={`fulfilment-${text}`}
      role="button"
      aria-label={t('fullfillment', { defaultValue: 'fullfillment {{text}}', text })}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.box}>
        <StaticSvgIcon name="plus" width={40} height={40} fill={colours.defaultIcon} />
      </View>
      <StandardText
        testID={`${testID}-vouchertext-${text}`}
        text={text}
        fontSize={14}
        weight="semibold"
        style={styles.text}
      />
    </Touchable>
  )
}

/**
 * Only the box's border and the text turn white for `light`; the plus and the line above the row
 * keep their colours.
 */
const useStyles = createUseThemedStyles(({ spacing }, { light }: { light: boolean }) => ({
  row: {
    alignItems: 'center',
    borderTopColor: colours.sectionBorder,
    borderTopWidth: 0.5,
    flexDirection: 'row',
    gap: spacing.large,
    paddingHorizontal: spacing.extraLarge,
    paddingVertical: spacing.medium,
  },
  box: {
    borderColor: light ? colours.white : colours.sectionBorder,
    borderRadius: 8,
    borderWidth: 1,
    height: 62,
    width: 62,
  },
  text: { color: light ? colours.white : colours.black, flex: 1 },
}))
