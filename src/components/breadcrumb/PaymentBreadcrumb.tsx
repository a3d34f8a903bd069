/*
 * Lays out the steps of a flow as a row of crumbs and marks the current one. With three entities
 * and a `flowDepth` of 1, the second crumb is active and the third, at index 2, gets the rounded
 * end.
 */
import { View } from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { Crumb } from './Crumb'

/**
 * The titles are also the React keys, so they must be distinct. A `flowDepth` outside the list
 * leaves no crumb active.
 */
type Props = {
  /** The steps' titles, as text keys. */
  entities: string[]
  /** The index of the current step. */
  flowDepth: number
  onCrumbPress?: (index: number) => void
  textNamespace?: string | string[]
  testID?: string
}

export function PaymentBreadcrumb({ entities, flowDepth, onCrumbPress, textNamespace, testID }: Props) {
  const styles = useStyles()

  return (
    <View testID={testID} role="tablist" style={styles.crumbsContainerStyle}>
      {entities.map((text, index) => (
        <Crumb
          key={text}
          index={index}
          text={text}
          textNamespace={textNamespace}
          isCrumbActive={index === flowDepth}
          isLastCrumb={index === entities.length - 1}
          onCrumbPress={onCrumbPress}
        />
      ))}
    </View>
  )
}

const useStyles = createUseThemedStyles(({ spacing }) => ({
  crumbsContainerStyle: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 63,
    marginHorizontal: spacing.medium,
  },
}))
