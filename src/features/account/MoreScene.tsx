/*
 * Shows the entries from useMoreEntries as navigation rows, above a footer in which the version
 * and the device id can be copied. An entry's trackingId is also its key, so no two entries may
 * share one. The same id singles out the debug entry, which is drawn without a divider.
 */
import { View } from 'react-native'
import { Screen } from '#/components/screen/Screen'
import { createUseStyles, ListItem, useTheme } from '#/packages/ubo-ux'
import { useAppSelector } from '#/state/hooks'
import { CopyableLine } from './more/CopyableLine'
import { DEBUG_ENTRY, useMoreEntries } from './more/useMoreEntries'

export function MoreScene() {
  const { colors } = useTheme()
  const styles = useStyles()
  const entries = useMoreEntries()
  const version = useAppSelector((state) => state.applicationReducer.version)
  // Can be missing from the state, in which case its line gets an empty text.
  const deviceId = useAppSelector((state) => state.applicationReducer.deviceId)

  return (
    <Screen scroll backgroundColor={colors.surface.primary}>
      {entries.map(({ icon, ...entry }) => (
        <ListItem
          key={entry.trackingId}
          {...entry}
          control="navigation"
          media={icon}
          hasDivider={entry.trackingId !== DEBUG_ENTRY}
        />
      ))}
      <View style={styles.footer}>
        <CopyableLine testID="more-scene.info.versionNo" text={`v ${version}`} />
        <CopyableLine testID="more-scene.device.id" text={deviceId ?? ''} />
      </View>
    </Screen>
  )
}

const useStyles = createUseStyles(({ size }) => ({ footer: { paddingVertical: size[400] } }))
