/*
 * Wraps an icon button whose fill and spoken label both follow the login state, while the press
 * itself is left to the caller.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTranslation } from '../../runtime/translation'
import { ButtonIcon } from '../button/ButtonIcon'

type Props = {
  trackingId: string
  /**
   * Left out, it counts as logged out: the label is then the `login` text.
   */
  accountLoggedIn?: boolean
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/**
 * `style` goes to the outer View, so a caller's `marginLeft: 'auto'` adds to the button's own left
 * gap and doesn't replace it.
 */
export function AccountButton({ trackingId, accountLoggedIn, onPress, style }: Props) {
  const { t } = useTranslation()
  const styles = useStyles()

  return (
    <View style={style}>
      <ButtonIcon
        trackingId={`${trackingId}.account-button`}
        testID="custom-account-button"
        type="tertiary"
        size="small"
        icon="person"
        filled={accountLoggedIn}
        accessibilityLabel={t(accountLoggedIn ? 'logout' : 'login')}
        onPress={onPress}
        style={styles.button}
      />
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({ button: { marginLeft: size[250] } }))
