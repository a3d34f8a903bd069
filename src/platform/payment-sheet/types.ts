export type PaymentConfiguration = {
  countryCode: string
  returnUrl: string
  clientKey: string
  environment: string
  /** In the currency's smallest unit. */
  amount?: { value: number; currency: string }
}

export type PaymentMethods = { paymentMethods: { type: string; name: string }[] }

export type PaymentData = { paymentMethod: { type: string } }

export type PaymentError = { message: string; errorCode: string }

export type OpenSheet = { hide(succeeded: boolean): void }

/** A sheet opens when it is mounted, unless the payment methods lack its type; then nothing happens. */
export type PaymentSheetProps = {
  type: string
  configuration: PaymentConfiguration
  paymentMethods: PaymentMethods
  onSubmit: (data: PaymentData, sheet: OpenSheet) => void
  /** Closing the sheet without paying is an error too. */
  onError: (error: PaymentError, sheet: OpenSheet) => void
}
