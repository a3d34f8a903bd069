/*
 * Draws one tappable line of a list group, with an optional icon, suffix and divider around its
 * title and subtitle. The wrapper turns a tap into a call with the item's id. The caller can then
 * pass that id back as itemLoadingKey, which replaces the suffix with a spinner. No state is kept
 * here, so the spinner stays until the caller changes the key.
 */
import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { AddressLineSuffix } from '#/components/address-list/AddressLineSuffix'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { Spinner } from '#/components/notices/Spinner'
import { toPascalCase } from '#/packages/address-feature/core/addressText'
import type { ListGroupLineData } from './listGroupData'
import { useListGroupStyles } from './useListGroupStyles'

type Props = {
  testID: string
  item: ListGroupLineData
  itemLoadingKey: string
  hasDivider: boolean
  onPress: (id: string) => void
}

export function ListGroupCollectionLine({ testID, item, itemLoadingKey, hasDivider, onPress }: Props) {
  const styles = useListGroupStyles()
  const { id, index, icon, title, subtitle, suffix } = item

  // The suffix is compared with undefined and not tested for truth, since a distance of 0 has to
  // be shown as well. A line without a suffix has no place for the spinner, so it shows none even
  // when its id is the loading key.
  return (
    <ListGroupCollectionLineWrapper
      testID={`${testID}.wrapper`}
      prefix="address"
      itemId={id}
      itemIndex={index}
      onPress={onPress}
    >
      <View style={styles.row}>
        {icon && (
          <View testID={`${testID}.icon.${icon}`} style={styles.icon}>
            <View testID={`${testID}.iconIcon.${icon}`}>
              <StaticSvgIcon name={icon} isUnstyled />
            </View>
          </View>
        )}
        <View style={styles.texts}>
          <Text testID={`${testID}.title`} style={styles.title}>
            {title}
          </Text>
          <Text testID={`${testID}.subtitle`} style={styles.subtitle}>
            {toPascalCase(subtitle)}
          </Text>
        </View>
        {suffix !== undefined && (
          <ListGroupCollectionLineSuffix
            testID={`${testID}.suffix`}
            content={suffix}
            isLoading={id === itemLoadingKey}
          />
        )}
      </View>
      {hasDivider && <View style={styles.divider} />}
    </ListGroupCollectionLineWrapper>
  )
}

type WrapperProps = Pick<Props, 'testID' | 'onPress'> & {
  prefix: string
  itemId: string
  itemIndex: number
  children: ReactNode
}

/**
 * The rest props hold the test id and the children, which is how the content of the line gets into
 * Touchable. The element's id is built from the position, such as "address.2" for index 2, whereas
 * onPress receives the item's own id.
 */
function ListGroupCollectionLineWrapper({ prefix, itemId, itemIndex, onPress, ...rest }: WrapperProps) {
  return <Touchable {...rest} id={`${prefix}.${itemIndex}`} role="option" onPress={() => onPress(itemId)} />
}

type SuffixProps = { testID: string; content: ListGroupLineData['suffix']; isLoading: boolean }

function ListGroupCollectionLineSuffix({ testID, content, isLoading }: SuffixProps) {
  if (isLoading) return <Spinner testID={`${testID}.spinner`} />
  return <AddressLineSuffix testID={testID} content={content} />
}
