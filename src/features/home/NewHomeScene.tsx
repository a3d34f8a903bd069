import { Screen } from '#/components/screen/Screen'
import { HomeSceneContainer } from '#/packages/address-feature/service-method/HomeSceneContainer'
import { useHomeSheet } from './useHomeSheet'

/** Only a backdrop: the order starts in the sheet above it. */
export function NewHomeScene() {
  useHomeSheet()

  return (
    <Screen screenName="home" screenClass="home-scene" statusBarStyle="light-content" safeArea={false}>
      <HomeSceneContainer />
    </Screen>
  )
}
