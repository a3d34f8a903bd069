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

/** This is a `Screen`, too, so that the status bar does not keep the last screen's colour. */
const WaitingBody = () => (
  <Screen safeArea={false}>
    <PageSpinner />
  </Screen>
)

function WaitingPage() {
  const navigation = useNavigation()
  // Asked of the route itself: a restored checkout waits here before the container can name its routes.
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
