/*
 * Draws a top bar with a page title of at most two lines and an optional back button.
 */
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { BarBackButton } from './BarButtons'
import { TopBarFrame } from './TopBarFrame'
import { TopBarTitle } from './TopBarTitle'

type Props = { trackingId: string; pageTitle?: string; onBack?: () => void; testID?: string }

export function TopBarPage({ trackingId, pageTitle, onBack, testID }: Props) {
  const styles = useStyles()

  return (
    <TopBarFrame style={styles.container}>
      {onBack && <BarBackButton trackingId={trackingId} testID={testID} onPress={onBack} />}
      <TopBarTitle
        testID={partId(testID, 'page-title')}
        numberOfLines={2}
        style={onBack && styles.oppositeButton}
      >
        {pageTitle}
      </TopBarTitle>
    </TopBarFrame>
  )
}

/**
 * The minimum height keeps the bar from collapsing when there is no back button. The title's right
 * margin, set only beside a back button, balances the room taken on the left.
 */
const useStyles = createUseStyles(({ size }) => ({
  container: { minHeight: size[1200] },
  oppositeButton: { marginRight: size[900] },
}))
