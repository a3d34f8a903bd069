/*
 * Shows a card form in place of a payment provider's sheet and reports to the same callbacks. Each
 * opening mounts a fresh form, which picks the payment method, collects a number and passes it to
 * `onSubmit` or a cancellation to `onError`. Both callbacks receive a handle, and the form stays
 * open until the caller hides it.
 */
import { useState } from 'react'
import { KeyboardAvoidingView, Pressable, StyleSheet, Text, TextInput, View } from 'react-native'
import type { OpenSheet, PaymentConfiguration, PaymentSheetProps } from './types'

const ACCEPTED_CARD = '4111 1111 1111 1111'
/**
 * This number and the next appear in the hint alone; the form treats every complete number alike.
 */
const REFUSED_CARD = '4000 0000 0000 0002'
const SECURE_CARD = '4000 0000 0000 3220'

const CANCELLED = { message: 'Payment canceled by shopper', errorCode: 'canceledByShopper' }

/**
 * Amounts come in the currency's smallest unit, and the formatter knows how many decimals that
 * means: 1250 in USD becomes $12.50, while yen have none and stay 1,250.
 */
function payLabel({ amount }: PaymentConfiguration): string {
  if (!amount) return 'Pay'
  const format = new Intl.NumberFormat('en', {
    style: 'currency',
    currency: amount.currency,
    currencyDisplay: 'narrowSymbol',
  })
  return `Pay ${format.format(amount.value / 10 ** (format.resolvedOptions().maximumFractionDigits ?? 2))}`
}

/** Takes a test card. As with the real sheet, it is the ordering site that accepts or refuses it. */
export function PaymentSheet(props: PaymentSheetProps) {
  // A new `opening` changes the key, which remounts the form open and with the default card.
  // Without that, a hidden form would stay hidden.
  return <CardSheet key={props.opening} {...props} />
}

function CardSheet({ type, configuration, paymentMethods, onSubmit, onError }: PaymentSheetProps) {
  const [isOpen, setIsOpen] = useState(true)
  const [cardNumber, setCardNumber] = useState(ACCEPTED_CARD)
  // The drop-in takes the first method on offer; any other type has to match exactly. If none is
  // found, nothing is shown.
  const method = paymentMethods.paymentMethods.find((entry) => type === 'dropin' || entry.type === type)
  // Apple Pay needs its own configuration, so without one the form stays away even if the method
  // is offered.
  const lacksMerchant = method?.type === 'applepay' && !configuration.applepay
  // Stands after the hooks, which React requires to run in the same order on each render.
  if (!isOpen || !method || lacksMerchant) return null

  const sheet: OpenSheet = { hide: () => setIsOpen(false) }
  // Spaces and other separators do not count: the default card yields 16 digits and is sent as
  // `test_4111111111111111`.
  const digits = cardNumber.replace(/\D/g, '')
  const isComplete = digits.length === 16
  const paymentMethod = { type: method.type, encryptedCardNumber: `test_${digits}` }

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
      <View role="dialog" aria-label={method.name} aria-modal style={styles.sheet}>
        <Text role="heading" style={styles.title}>
          {method.name}
        </Text>
        <TextInput
          aria-label="Card number"
          inputMode="numeric"
          value={cardNumber}
          onChangeText={setCardNumber}
          style={styles.field}
        />
        <Text style={styles.hint}>
          No money moves. {REFUSED_CARD} is refused, {SECURE_CARD} asks for a code, any other card is
          accepted.
        </Text>
        <Pressable
          role="button"
          disabled={!isComplete}
          style={[styles.button, styles.pay, !isComplete && styles.disabled]}
          onPress={() => onSubmit({ paymentMethod }, sheet)}
        >
          <Text style={[styles.label, styles.payLabel]}>{payLabel(configuration)}</Text>
        </Pressable>
        <Pressable role="button" style={styles.button} onPress={() => onError(CANCELLED, sheet)}>
          <Text style={styles.label}>Cancel</Text>
        </Pressable>
      </View>
    </KeyboardAvoidingView>
  )
}

const INK = '#1f2933'

/**
 * The backdrop fills its parent and pushes the sheet to the bottom edge, where the padding added
 * for the keyboard lifts it.
 */
const styles = StyleSheet.create({
  backdrop: { position: 'absolute', inset: 0, justifyContent: 'flex-end', backgroundColor: '#00000066' },
  sheet: {
    gap: 12,
    padding: 20,
    paddingBottom: 28,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'white',
  },
  title: { color: INK, fontSize: 20, fontWeight: '700' },
  field: { padding: 13, borderWidth: 1, borderColor: '#7b8794', borderRadius: 8, color: INK, fontSize: 17 },
  hint: { color: '#52606d', fontSize: 13 },
  button: { alignItems: 'center', padding: 13, borderRadius: 8 },
  pay: { backgroundColor: INK },
  disabled: { opacity: 0.4 },
  label: { color: INK, fontSize: 15, fontWeight: '600' },
  payLabel: { color: 'white' },
})
