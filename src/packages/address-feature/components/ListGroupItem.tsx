import { View } from 'react-native'
import { createUseStyles, ListItem, type ListItemProps } from '#/packages/ubo-ux'
import { Skeleton } from './Skeleton'

export type ListGroupLine = {
  id: string
  title: string
  subtitle: string
  iconUboUx?: Pick<ListItemProps, 'media' | 'mediaColor'>
  testID: string
  trackingId: string
}

type Props = ListGroupLine & { onSelect: (id: string) => void; isLoading?: boolean }

const PLACEHOLDER_ICON_SIZE = 24

export function ListGroupItem({
  id,
  title,
  subtitle,
  iconUboUx,
  testID,
  trackingId,
  onSelect,
  isLoading,
}: Props) {
  // Called before the loading branch, since hooks must run in the same order on every render.
  const styles = useStyles()

  if (isLoading) {
    return (
      <View testID={testID} aria-busy style={styles.placeholder}>
        <Skeleton circle height={PLACEHOLDER_ICON_SIZE} width={PLACEHOLDER_ICON_SIZE} />
        <View style={styles.bars}>
          <Skeleton count={2} />
        </View>
      </View>
    )
  }

  // The icon props are spread first, so the props below win. Pressing hands back the id, not the
  // event.
  return (
    <ListItem
      {...iconUboUx}
      trackingId={trackingId}
      testID={testID}
      badgeColor="red"
      label={title}
      text={subtitle}
      control="navigation"
      onPress={() => onSelect(id)}
    />
  )
}

const useStyles = createUseStyles(({ size }) => ({
  placeholder: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: size[400],
    minHeight: size[1600],
    paddingHorizontal: size[400],
  },
  bars: { flex: 1, gap: size[200] },
}))
