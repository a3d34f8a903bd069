/*
 * Lays out a field for a voucher code, an apply button and the messages under them. The state
 * lives in useVoucherEntry: typing goes through type, while the keyboard's submit and the button
 * share one apply. The hook follows the basket through the props it is given and hands back the
 * code and messages to draw.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import { useThemedStyles, type NamedStyles, type StyleInputs } from '#/theme/useThemedStyles'
import { ActionButton } from '../buttons/ActionButton'
import { ValidatingTextInput } from '../inputs/ValidatingTextInput'
import { StandardText } from '../text/StandardText'
import { useVoucherEntry, type VoucherEntryOptions } from './useVoucherEntry'

/**
 * All props but autoFocus go to the hook, which compares the validation ones shallowly. A new
 * array therefore counts as a new answer even with equal contents, and the basket's messages then
 * replace the one that apply wrote for a malformed code.
 */
export function VoucherInput({ autoFocus, ...options }: VoucherEntryOptions & { autoFocus?: boolean }) {
  const { t } = useTranslation('menu')
  const styles = useThemedStyles(makeStyles)
  // The field shows the hook's code, not its own text, so submitting "save 20" leaves "save20" in
  // it.
  const { code, messages, type, apply } = useVoucherEntry(options)

  return (
    <View>
      <View testID="voucher-code-container" style={styles.row}>
        <ValidatingTextInput
          testID="voucher-code"
          placeholder={t('Enter Voucher Code')}
          value={code}
          autoCorrect={false}
          autoFocus={autoFocus}
          clearButtonMode="always"
          onChangeText={type}
          onSubmitEditing={apply}
          style={styles.field}
        />
        <ActionButton
          testID="voucher-code.apply-button"
          text={t('Apply')}
          containerStyle={styles.button}
          textStyle={styles.buttonText}
          onPress={apply}
        />
      </View>
      <View testID="voucher-code-errors" role="status" style={styles.messages}>
        {/* A code that is tried again keeps its old refusal on screen until the new one takes its place. */}
        <SpokenMessage texts={options.isAddingCoupons ? [] : messages} />
        {messages.map((message, position) => (
          <StandardText
            key={position}
            testID="voucher-code-error-text"
            text={message}
            fontSize="11"
            style={styles.message}
          />
        ))}
      </View>
    </View>
  )
}

/**
 * With large fonts the field and the button are stacked, and the button grows with its text.
 * Otherwise they share a row whose sizes follow the font scale: at 1.2 the row is 66 high and the
 * button 54.
 */
const makeStyles = ({ theme: { colours }, largeFonts, fontScale }: StyleInputs) =>
  ({
    row: {
      alignItems: 'center',
      justifyContent: 'space-between',
      ...(largeFonts ? { gap: 6 } : { flexDirection: 'row', height: 55 * fontScale }),
    },
    field: {
      backgroundColor: 'rgba(0, 0, 0, 0.06)',
      borderBottomColor: colours.darkGrey,
      borderBottomWidth: 2,
      borderColor: colours.sectionBorder,
      marginRight: 6,
      overflow: 'hidden',
      width: '100%',
      ...(largeFonts ? { height: 100 * fontScale } : { flex: 1 }),
    },
    button: {
      backgroundColor: 'rgba(52, 120, 246, 0.2)',
      borderRadius: 8,
      height: largeFonts ? undefined : 45 * fontScale,
    },
    buttonText: { color: colours.activeColor },
    messages: { alignItems: 'center', paddingHorizontal: 7 },
    message: { color: colours.errorMessage, marginTop: 6, textAlign: 'center', textTransform: 'uppercase' },
  }) satisfies NamedStyles
