/*
 * Draws the main top bar: an optional back button, the logo, and on the right either the account
 * button or a pair of sign-in and sign-up buttons. Whether the right side appears depends on the
 * handlers passed in, and which of the two it holds depends on isUserSignedIn. The overlay flag
 * changes the frame, the logo and every button type together.
 */
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { Button } from '../button/Button'
import { BarAccountButton, BarBackButton } from './BarButtons'
import { BarLogo } from './BarLogo'
import { TopBarFrame } from './TopBarFrame'

type Props = {
  trackingId: string
  /** For a bar that lies over a picture. */
  isOverlay?: boolean
  isUserSignedIn?: boolean
  signInLabel?: string
  signUpLabel?: string
  onBack?: () => void
  onUser?: () => void
  onSignIn?: () => void
  onSignUp?: () => void
  testID?: string
}

/**
 * Both rows need the same keys, since the bar picks one row and reads all its button types from
 * there.
 */
const BUTTON_TYPES = {
  normal: { back: 'tertiary', account: 'tertiary', signIn: 'tertiary', signUp: 'secondary' },
  overlay: { back: 'overlayAlpha', account: 'overlay', signIn: 'overlayAlpha', signUp: 'overlay' },
} as const

export function TopBarDefault({
  trackingId,
  isOverlay = false,
  isUserSignedIn,
  signInLabel,
  signUpLabel,
  onBack,
  onUser,
  onSignIn,
  onSignUp,
  testID,
}: Props) {
  const styles = useStyles()
  const types = BUTTON_TYPES[isOverlay ? 'overlay' : 'normal']
  // True with onUser, or with both sign handlers together. With only onSignIn the inner test gives
  // undefined, so neither the account button nor the sign buttons are drawn.
  const offersAccount = Boolean(onUser ?? (onSignIn && onSignUp))

  return (
    <TopBarFrame testID={testID} isOverlay={isOverlay}>
      {onBack && (
        <BarBackButton
          trackingId={trackingId}
          testID={testID}
          type={types.back}
          onPress={onBack}
          style={styles.buttonBack}
        />
      )}
      <BarLogo inverted={isOverlay} />
      {offersAccount && isUserSignedIn && (
        <BarAccountButton
          trackingId={trackingId}
          testID={testID}
          type={types.account}
          isUserSignedIn
          onPress={onUser}
        />
      )}
      {offersAccount && !isUserSignedIn && (
        <>
          <Button
            trackingId={`${trackingId}.signin`}
            testID={partId(testID, 'signin-button')}
            type={types.signIn}
            size="small"
            label={signInLabel}
            onPress={onSignIn}
            style={styles.buttonSign}
          />
          <Button
            trackingId={`${trackingId}.signup`}
            testID={partId(testID, 'signup-button')}
            type={types.signUp}
            size="small"
            label={signUpLabel}
            onPress={onSignUp}
            style={styles.buttonSign}
          />
        </>
      )}
    </TopBarFrame>
  )
}

/**
 * The sign buttons may shrink, so long labels give way on a narrow screen instead of pushing past
 * the row's end.
 */
const useStyles = createUseStyles(({ size }) => ({
  buttonBack: { marginRight: size[200] },
  buttonSign: { flexShrink: 1, marginLeft: size[200] },
}))
