import { Suspense, type PropsWithChildren } from 'react'
import { View } from 'react-native'

const Loader = () => <View />

/** Where the tree waits for a screen's texts. */
export function TranslationBoundary({ children }: PropsWithChildren) {
  return <Suspense fallback={<Loader />}>{children}</Suspense>
}
