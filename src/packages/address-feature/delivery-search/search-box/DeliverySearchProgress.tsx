import type { PropsWithChildren } from 'react'
import { View } from 'react-native'
import { createUseStyles, ProgressCircle } from '#/packages/ubo-ux'
import type { AddressViewMode } from '../../core/address'
import { CardOverMap } from '../CardOverMap'

/** Shows that a pick is being looked up, above whatever the customer can do meanwhile. */
export function DeliverySearchProgress({
  viewMode,
  children,
}: PropsWithChildren<{ viewMode: AddressViewMode }>) {
  const styles = useStyles()
  return (
    <CardOverMap viewMode={viewMode}>
      <View>
        <ProgressCircle size="sm" style={styles.progress} />
        {children}
      </View>
    </CardOverMap>
  )
}

const useStyles = createUseStyles(({ size }) => ({ progress: { padding: size[400] } }))
