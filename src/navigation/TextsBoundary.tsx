import { useNavigation, useRoute } from '@react-navigation/native'
import { type PropsWithChildren, Suspense } from 'react'
import { Screen } from '#/components/screen/Screen'
import { PageSpinner } from '#/features/web-pages/PageSpinner'
import { TopBarPage } from '#/packages/ubo-ux'
import { paymentStage } from '#/services/routing/paymentStage'

type Props = PropsWithChildren<{
  /** Whether the navigator draws a header or tabs around the screen, by which it can be left. */
  hasBars?: boolean
}>

/** The layout of every screen, so that one that waits for its texts blanks nothing but itself. */
export function TextsBoundary({ hasBars = true, children }: Props) {
  return <Suspense fallback={hasBars ? <WaitingBody /> : <WaitingPage />}>{children}</Suspense>
}

/** A `Screen` too, or the status bar would keep the colour that it had over the last one. */
const WaitingBody = () => (
  <Screen safeArea={false}>
    <PageSpinner />
  </Screen>
)

function WaitingPage() {
  const navigation = useNavigation()
  // A restored checkout waits before the container can name its routes.
  const isPaying = paymentStage(useRoute()) !== undefined
  const canLeave = navigation.canGoBack() && !isPaying

  return (
    <Screen
      backHandler={() => isPaying}
      headerComponent={
        <TopBarPage
          trackingId="waiting-view-header"
          onBack={canLeave ? () => navigation.goBack() : undefined}
        />
      }
    >
      <PageSpinner />
    </Screen>
  )
}
