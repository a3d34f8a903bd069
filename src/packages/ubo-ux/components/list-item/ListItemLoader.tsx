/*
 * Draws the placeholder for a list item: a small square `Skeleton`, then a bar that fills the rest
 * of the row.
 */
import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { Skeleton } from '../skeleton/Skeleton'

export function ListItemLoader() {
  const styles = useStyles()
  return (
    <View style={styles.loader}>
      <Skeleton style={styles.media} />
      <Skeleton style={styles.label} />
    </View>
  )
}

/**
 * `minHeight` keeps the row at least `size[1600]` tall, since the two skeletons are shorter than
 * that.
 */
const useStyles = createUseStyles(({ size }) => ({
  loader: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: size[500],
    minHeight: size[1600],
    paddingLeft: size[100],
    paddingRight: size[400],
    paddingVertical: size[500],
  },
  media: { width: size[600], height: size[600], borderRadius: size[100] },
  label: { flex: 1, height: size[400], borderRadius: size[100] },
}))
