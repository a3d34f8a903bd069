export type PaymentConfiguration = {
  countryCode: string
  returnUrl: string
  clientKey: string
  environment: string
  /** In the currency's smallest unit. */
  amount?: { value: number; currency: string }
  /** Apple Pay's sheet does not open without it. */
  applepay?: { merchantID: string; merchantName: string }
}

export type PaymentMethods = { paymentMethods: { type: string; name: string }[] }

export type PaymentData = { paymentMethod: { type: string } }

export type PaymentError = { message: string; errorCode: string }

export type OpenSheet = { hide(succeeded: boolean): void }

/** A sheet opens for each `opening`, unless the payment methods lack its type; then nothing happens. */
export type PaymentSheetProps = {
  /** Counts the times that a sheet was asked for. */
  opening: number
  type: string
  configuration: PaymentConfiguration
  paymentMethods: PaymentMethods
  onSubmit: (data: PaymentData, sheet: OpenSheet) => void
  /** Closing the sheet without paying is an error too. */
  onError: (error: PaymentError, sheet: OpenSheet) => void
}
