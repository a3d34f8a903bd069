/*
 * Draws a top bar with a back button, a title and one labelled action, spread across the row. Both
 * the title and the back button are optional, but the action button is always drawn.
 */
import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { Button } from '../button/Button'
import { BarBackButton } from './BarButtons'
import { TopBarFrame } from './TopBarFrame'
import { TopBarTitle } from './TopBarTitle'

type Props = {
  trackingId: string
  title?: string
  actionLabel?: string
  onAction?: () => void
  onBack?: () => void
  testID?: string
}

/**
 * Without onBack an empty box takes the back button's place. If it were missing, the title would
 * move to the left edge, and with no title either, the action button would land there too.
 */
export function TopBarAction({ trackingId, title, actionLabel = '', onAction, onBack, testID }: Props) {
  const styles = useStyles()

  return (
    <TopBarFrame testID={testID} style={styles.container}>
      {onBack ? (
        <BarBackButton trackingId={trackingId} testID={testID} onPress={onBack} />
      ) : (
        <View style={styles.placeholder} />
      )}
      {!!title && (
        <TopBarTitle testID={partId(testID, 'title')} numberOfLines={2} style={styles.title}>
          {title}
        </TopBarTitle>
      )}
      <Button
        trackingId={`${trackingId}.action`}
        testID={partId(testID, 'action-button')}
        type="secondary"
        size="small"
        label={actionLabel}
        onPress={onAction}
      />
    </TopBarFrame>
  )
}

/**
 * The frame applies this container style after its own, so it adds to the row's layout without
 * replacing it.
 */
const useStyles = createUseStyles(({ size }) => ({
  container: { justifyContent: 'space-between' },
  placeholder: { width: size[900], height: size[900] },
  title: { paddingRight: size[200] },
}))
