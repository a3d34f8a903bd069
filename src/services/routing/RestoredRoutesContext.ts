import { useRoute } from '@react-navigation/native'
import { createContext, use } from 'react'

/** The root routes that the navigation began with, at launch or after an outage. */
export const RestoredRoutesContext = createContext<readonly { key?: string; name: string }[] | undefined>(
  undefined,
)

/** Whether the calling screen came back with the saved navigation, rather than being opened by anyone. */
export function useIsRestored(): boolean {
  const { key } = useRoute()
  return use(RestoredRoutesContext)?.some((route) => route.key === key) ?? false
}
