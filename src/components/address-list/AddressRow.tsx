/*
 * Draws one address of a list as a pressable row, below any headings that open its section. The
 * props decide everything and no state is kept: the line gives the title, the second line, the
 * icon and the test ids, while `isFirst` and `headers` decide how the top border looks. A press
 * anywhere on the row, the suffix included, goes to `onPress`; the headings lie outside the touch
 * area.
 */
import compact from 'lodash/compact'
import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { accessibilityLabelGenerator } from '#/ordering/menu/shortTexts'
import { toPascalCase } from '#/packages/address-feature/core/addressText'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { fontSizeScale, textStyle } from '#/theme/typography'
import { Touchable } from '../buttons/Touchable'
import { svgIcons, type SvgIconName } from '../icons/svgIcons'
import { suffixedId } from '../testIds'
import { AddressLineSuffix } from './AddressLineSuffix'

/**
 * `icon` must be a key of `svgIcons`. Without one the icon's box is still drawn, but empty.
 */
export type ListedAddress = Pick<AddressLine, 'name' | 'address' | 'suffix'> & {
  uid: number | string
  icon?: SvgIconName
}

export type RowOptions = {
  /** The address becomes the title, and the name the second line. */
  swapNameAndAddress?: boolean
  defaultTitleColor?: boolean
  containerStyle?: StyleProp<ViewStyle>
  testID?: string
}

/**
 * Each header serves as its own React key, so the headers of one row must differ from each other.
 */
type Props = RowOptions & { line: ListedAddress; headers: string[]; isFirst: boolean; onPress: () => void }

export function AddressRow({
  line,
  headers,
  isFirst,
  onPress,
  swapNameAndAddress,
  defaultTitleColor,
  containerStyle,
  testID,
}: Props) {
  const styles = useStyles()
  const { name, address, icon, suffix } = line
  // With the name "Home" and the address "1 High St", a swap shows "1 High St" as the title and
  // "Home" below it. The test ids and the spoken label don't follow the swap: they put the name
  // first either way.
  const [title, secondLine] = swapNameAndAddress ? [address, name] : [name, address]
  // Plain titles are black, the others take the theme's active colour.
  const isPlainTitle = icon === 'newAddressIcon' || defaultTitleColor
  const Icon = icon && svgIcons[icon]

  // `||` rather than `??`, so that an empty name also gives way to the address.
  const rowId = suffixedId(testID, `.${name || address || ''}`)
  const id = (part: string) => suffixedId(rowId, `.${part}`)

  return (
    <View>
      {headers.map((header) => (
        <Text key={header} role="heading" style={styles.addressHeader}>
          {header}
        </Text>
      ))}
      <Touchable
        testID={id('wrapper.touchable')}
        role="button"
        aria-label={accessibilityLabelGenerator(compact([name, address]))}
        onPress={onPress}
      >
        <View
          testID={suffixedId(testID, '.generic')}
          style={[
            styles.storeContainer,
            isFirst && styles.firstRow,
            headers.length > 0 && styles.underHeader,
            containerStyle,
          ]}
        >
          <View testID={id('iconContainer')}>
            {Icon && (
              <View testID={id(`iconIcon.${icon}`)} style={styles.icon}>
                <Icon />
              </View>
            )}
          </View>
          <View accessibilityLabel={name} style={styles.storeDetailsContainer}>
            <Text
              testID={id('header')}
              numberOfLines={2}
              style={isPlainTitle ? styles.addressName : styles.addressNameActive}
            >
              {toPascalCase(title ?? '')}
            </Text>
            {Boolean(secondLine) && (
              <Text testID={id('content')} style={styles.content}>
                {secondLine}
              </Text>
            )}
          </View>
          <AddressLineSuffix testID={id('suffix')} content={suffix} />
        </View>
      </Touchable>
    </View>
  )
}

/**
 * Each row draws its bottom border and only the first adds a top one, so neighbours don't show a
 * double line. `underHeader` comes later in the style list and makes that top border transparent
 * rather than removing it, which keeps the row's height. With large fonts the icon's box grows
 * with the text: a scale of 1.5 gives 22 * 1.5 = 33.
 */
const useStyles = createUseThemedStyles(
  ({ colours, fontSizes, spacing }, _props, { largeFonts, fontScale }) => {
    const text = (size: number) => ({
      ...textStyle(size, 'semibold').text,
      color: colours.black,
      marginLeft: 1,
    })
    return {
      addressName: text(fontSizeScale.xl),
      addressNameActive: { ...text(fontSizeScale.xl), color: colours.activeColor },
      content: text(fontSizes.textInput),
      addressHeader: { ...text(fontSizes.picker), marginLeft: spacing.large, marginTop: spacing.extraLarge },
      storeContainer: {
        alignItems: 'center',
        borderBottomColor: colours.searchResultsBorder,
        borderBottomWidth: 1,
        borderTopColor: colours.searchResultsBorder,
        flexDirection: 'row',
        justifyContent: 'space-between',
        marginHorizontal: 10,
        paddingEnd: 10,
        paddingVertical: 19,
      },
      firstRow: { borderTopWidth: 1 },
      underHeader: { borderTopColor: 'transparent' },
      storeDetailsContainer: { flexBasis: 0, flexGrow: 1, justifyContent: 'center', marginLeft: 10 },
      icon: {
        alignItems: 'center',
        height: largeFonts ? 22 * fontScale : undefined,
        justifyContent: 'center',
      },
    }
  },
)
