import { StyleSheet } from 'react-native'
import { Spinner } from '#/components/notices/Spinner'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

/** Covers the place of a web page until it is there. */
export function PageSpinner({ testID }: { testID?: string }) {
  const styles = useStyles()
  return <Spinner testID={testID} style={styles.cover} />
}

const useStyles = createUseThemedStyles(({ colours }) => ({
  cover: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-start',
    paddingTop: 24,
    backgroundColor: colours.backgroundColor,
  },
}))
