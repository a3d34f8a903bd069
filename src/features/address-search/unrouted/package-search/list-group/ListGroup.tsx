/*
 * Draws groups of lines inside one card. ListGroup hands each group to a ListGroupCollection,
 * which hands each item to a ListGroupCollectionLine. The loading key and the select handler pass
 * through both unchanged, so a tap on a line reaches the caller with the id of its item. Titles
 * are the keys of the groups and ids those of the lines, so they have to differ among their
 * siblings.
 */
import { Text, View } from 'react-native'
import { GenericCard } from '#/components/cards/GenericCard'
import { ListGroupCollectionLine } from './ListGroupCollectionLine'
import type { ListGroupCollectionData, ListGroupData } from './listGroupData'
import { useListGroupStyles } from './useListGroupStyles'

type Props = {
  testID: string
  data: ListGroupData
  /** The id of the line that shows a spinner. */
  itemLoadingKey: string
  onItemSelect: (id: string) => void
}

export function ListGroup({ testID, data, itemLoadingKey, onItemSelect }: Props) {
  const styles = useListGroupStyles()

  return (
    <GenericCard testID={`${testID}.listGroup`} noPadding style={styles.card}>
      {data.items.map((collection, index) => (
        <ListGroupCollection
          key={collection.title}
          testID={`${testID}.listGroup.collection.${collection.title?.toLowerCase() ?? ''}`}
          collection={collection}
          itemLoadingKey={itemLoadingKey}
          showBorderOnLastItem={index < data.items.length - 1}
          onPress={onItemSelect}
        />
      ))}
    </GenericCard>
  )
}

type CollectionProps = Pick<Props, 'testID' | 'itemLoadingKey'> & {
  collection: ListGroupCollectionData
  showBorderOnLastItem: boolean
  onPress: (id: string) => void
}

function ListGroupCollection({ testID, collection, showBorderOnLastItem, ...line }: CollectionProps) {
  const styles = useListGroupStyles()
  const { title, items } = collection

  // The only line without a divider is the last one of the last group. With groups of two and
  // three lines, showBorderOnLastItem is true for the first and false for the second, which makes
  // 2 + 2 = 4 dividers.
  return (
    <View testID={testID} style={styles.collection}>
      {Boolean(title) && (
        <View testID={`${testID}.title`} style={styles.sectionHeader}>
          <Text role="heading" style={styles.sectionTitle}>
            {title}
          </Text>
        </View>
      )}
      {items.map((item, index) => (
        <ListGroupCollectionLine
          key={item.id}
          {...line}
          testID={`${testID}.line.${item.title.toLowerCase()}`}
          item={item}
          hasDivider={showBorderOnLastItem || index < items.length - 1}
        />
      ))}
    </View>
  )
}
