import { createContext, use } from 'react'
import { useWindowDimensions } from 'react-native'

export type Size = { width: number; innerHeight: number }

export const SizeContext = createContext<Size | undefined>(undefined)

/** The size of the enclosing area; the window's until one has been measured. */
export function useSize(): Size {
  const { width, height } = useWindowDimensions()
  return use(SizeContext) ?? { width, innerHeight: height }
}
