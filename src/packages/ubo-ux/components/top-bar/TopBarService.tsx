/*
 * Draws a top bar with a back button, the service's name as title and an optional account button.
 */
import { partId } from '../../runtime/partId'
import { BarAccountButton, BarBackButton } from './BarButtons'
import { TopBarFrame } from './TopBarFrame'
import { TopBarTitle } from './TopBarTitle'

type Props = {
  trackingId: string
  serviceLabel?: string
  onBack?: () => void
  onUser?: () => void
  isUserSignedIn?: boolean
  testID?: string
}

/**
 * The back button is drawn whether or not onBack is given, unlike the account button, which needs
 * onUser; isUserSignedIn alone does not bring it up.
 */
export function TopBarService({ trackingId, serviceLabel, onBack, onUser, isUserSignedIn, testID }: Props) {
  return (
    <TopBarFrame testID={testID}>
      <BarBackButton trackingId={trackingId} testID={testID} onPress={onBack} />
      <TopBarTitle testID={partId(testID, 'title')}>{serviceLabel}</TopBarTitle>
      {onUser && (
        <BarAccountButton
          trackingId={trackingId}
          testID={testID}
          isUserSignedIn={isUserSignedIn}
          onPress={onUser}
        />
      )}
    </TopBarFrame>
  )
}
