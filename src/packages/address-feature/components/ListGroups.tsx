/*
 * Renders groups of lines, each under its heading, and passes the select callback down to the
 * lines. Without items nothing is rendered, while an empty list still gives the outer container.
 */
import { View } from 'react-native'
import { ListGroupItem, type ListGroupLine } from './ListGroupItem'
import { SeparatorLabel } from './SeparatorLabel'

export type ListGroup = { title: string; items: ListGroupLine[]; isLoading?: boolean }

type Shared = { testID: string; onSelect: (id: string) => void }

export function ListGroups({ items, testID, onSelect }: Shared & { items?: ListGroup[] }) {
  if (!items) return null

  // Titles serve as keys, so they must be unique within the list.
  return (
    <View testID={`${testID}.listGroup`}>
      {items.map((group) => (
        <ListGroupSection key={group.title} {...group} testID={testID} onSelect={onSelect} />
      ))}
    </View>
  )
}

/**
 * Loading shows one placeholder per line, so a loading group needs lines in `items` to show any.
 */
function ListGroupSection({ title, items, isLoading, testID, onSelect }: Shared & ListGroup) {
  return (
    <View testID={`${testID}.listGroupCollection.${title}`}>
      <View testID={`${testID}.title`}>
        <SeparatorLabel label={title} />
      </View>
      {items.map((line) => (
        <ListGroupItem key={line.id} {...line} onSelect={onSelect} isLoading={isLoading} />
      ))}
    </View>
  )
}
