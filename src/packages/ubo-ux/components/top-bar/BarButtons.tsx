/*
 * Provides the back and account buttons that the top bars share, so that icon, size, label and id
 * suffixes are the same in each bar.
 */
import { partId } from '../../runtime/partId'
import { useTranslation } from '../../runtime/translation'
import { ButtonIcon, type ButtonIconProps } from '../button/ButtonIcon'

/** `trackingId` and `testID` are the bar's; each button appends its own name. */
type Props = Pick<ButtonIconProps, 'trackingId' | 'testID' | 'type' | 'onPress' | 'style'>

/**
 * The caller's props are spread first, so they cannot replace the fixed ones that follow.
 */
export function BarBackButton({ trackingId, testID, type = 'tertiary', ...button }: Props) {
  const { t } = useTranslation()
  return (
    <ButtonIcon
      {...button}
      trackingId={`${trackingId}.back`}
      testID={partId(testID, 'back-button')}
      type={type}
      size="small"
      icon="arrow-back-ios-new"
      accessibilityLabel={t('back')}
    />
  )
}

/**
 * The signed-in flag fills the icon and changes the spoken label from login to logout; what a
 * press does is left to the caller.
 */
export function BarAccountButton({
  trackingId,
  testID,
  type = 'tertiary',
  isUserSignedIn,
  ...button
}: Props & { isUserSignedIn?: boolean }) {
  const { t } = useTranslation()
  return (
    <ButtonIcon
      {...button}
      trackingId={`${trackingId}.action-account`}
      testID={partId(testID, 'account-button')}
      type={type}
      size="small"
      icon="person"
      filled={isUserSignedIn}
      accessibilityLabel={t(isUserSignedIn ? 'logout' : 'login')}
    />
  )
}
