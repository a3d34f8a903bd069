/*
 * Turns a pickup search error into a panel that is both spoken and shown, or into nothing when
 * usePickupStoreErrors gives none.
 */
import { View } from 'react-native'
import { createUseStyles, EmptyState } from '#/packages/ubo-ux'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import { type PickupErrorProps, usePickupStoreErrors } from './usePickupStoreErrors'

export function PickupStoreErrorComponent(props: PickupErrorProps) {
  const panel = usePickupStoreErrors(props)
  const styles = useStyles()
  if (!panel) return null

  // The spoken message takes its texts from the same panel, so it matches what is seen.
  return (
    <View style={styles.panel}>
      <SpokenMessage texts={[panel.heading, panel.content]} />
      <EmptyState trackingId="pickup-view-error" iconProps={{ name: 'search-off' }} {...panel} />
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({ panel: { padding: size[800] } }))
