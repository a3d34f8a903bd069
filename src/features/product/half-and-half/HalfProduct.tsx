/*
 * Shows the pizza chosen for one half: its picture, an edit button over it and its title. A
 * feature flag decides whether the half can be edited, and that switches both the picture's press
 * and the button. The parts share one set of styles and build their test IDs from the card's.
 */
import { Image } from 'expo-image'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StandardText } from '#/components/text/StandardText'
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { getProductData } from './getProductData'

type Props = { item: ProductMenuItemOld; onEditPress: () => void; testID: string }

export function HalfProduct({ item, onEditPress, testID }: Props) {
  // Title and picture depend on the country as well as on the item.
  const { title, imageUrl } = getProductData(item, useCountryConfig().COUNTRY)
  // The flag restricts, so its value is inverted: when it is on, the edit button disappears and
  // the picture no longer reacts to a press.
  const isEditable = !useFeatureBool('RestrictedHalfHalf')

  // The edit button is positioned absolutely in this view, and it comes after the picture so that
  // it is drawn on top.
  return (
    <View>
      <HalfProductImage
        testID={testID}
        title={title}
        imageUrl={imageUrl}
        onPress={isEditable ? onEditPress : undefined}
      />
      {isEditable && <HalfEditButton testID={testID} title={title} onPress={onEditPress} />}
      <HalfProductText testID={testID} title={title} />
    </View>
  )
}

/**
 * A missing press handler is how the picture learns that it is not editable.
 */
type ImageProps = { title: string; imageUrl?: string; onPress?: () => void; testID: string }

function HalfProductImage({ title, imageUrl, onPress, testID }: ImageProps) {
  const styles = useStyles()

  // The button around the picture already carries the title, so the image's own label is empty and
  // the title is not announced twice.
  return (
    <View testID={testID} style={styles.frame}>
      <Touchable
        testID={`half.product.image-${testID}.touch`}
        role="button"
        aria-label={title}
        disabled={!onPress}
        onPress={() => onPress?.()}
      >
        <Image testID="halfProductImage" source={imageUrl} accessibilityLabel="" style={styles.picture} />
      </Touchable>
    </View>
  )
}

type EditProps = Pick<ImageProps, 'title' | 'testID'> & { onPress: () => void }

/**
 * Both halves show the same "Edit" label, so the title goes along as the accessibility value to
 * tell them apart.
 */
function HalfEditButton({ title, onPress, testID }: EditProps) {
  const { t } = useTranslation('menu')
  const styles = useStyles()

  // The dark backdrop is a separate view behind the text, because an opacity of 0.4 on the button
  // itself would fade the text too. The hit slop widens the touch area by 8 on each side without
  // changing the look.
  return (
    <Touchable
      testID={`${testID}.edit`}
      role="button"
      aria-label={t('Edit')}
      accessibilityValue={{ text: title }}
      hitSlop={8}
      onPress={() => onPress()}
      style={styles.edit}
    >
      <View testID={`${testID}.edit-background`} style={styles.backdrop} />
      <StandardText text={t('Edit')} weight="bold" style={styles.editText} />
    </Touchable>
  )
}

/**
 * Long names are held to two lines, which limits how far the title can stretch the card.
 */
function HalfProductText({ title, testID }: { title: string; testID: string }) {
  const styles = useStyles()
  return (
    <StandardText
      testID={`${testID}.title`}
      text={title}
      fontSize="13"
      weight="600"
      maxLines={2}
      style={styles.title}
    />
  )
}

/**
 * The frame hides its overflow so that the picture is clipped to the rounded top corners.
 */
const useStyles = createUseThemedStyles(({ colours, spacing, borderRadius }) => ({
  frame: { borderTopLeftRadius: borderRadius, borderTopRightRadius: borderRadius, overflow: 'hidden' },
  picture: { height: 125 },
  edit: {
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.small,
    position: 'absolute',
    right: 10,
    top: 10,
  },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colours.black, borderRadius: 8, opacity: 0.4 },
  editText: { color: colours.white },
  title: { color: colours.black, marginHorizontal: 10, marginTop: spacing.large, textAlign: 'center' },
}))
