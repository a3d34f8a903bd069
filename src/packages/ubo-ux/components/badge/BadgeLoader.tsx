import { createUseStyles } from '../../runtime/createUseStyles'
import { Skeleton } from '../skeleton/Skeleton'

export function BadgeLoader({ testID }: { testID?: string }) {
  const styles = useStyles()
  return <Skeleton testID={testID} style={styles.cover} />
}

const useStyles = createUseStyles(({ borders }) => ({
  // One pixel over each edge, or the badge's fill would show as a fringe.
  cover: {
    position: 'absolute',
    top: -1,
    right: -1,
    bottom: -1,
    left: -1,
    borderRadius: borders.radius.full,
  },
}))
