import { useEffect, useRef } from 'react'
import { navigationRef } from './navigationRef'

type Container = typeof navigationRef.current

/**
 * The `ref` that makes a container the one behind `navigationRef`. React detaches refs while a screen waits for
 * its texts, and a link or a flow that navigated just then would be dropped; so this holds on until the unmount.
 */
export function useNavigationRef(): (container: Container) => void {
  const attached = useRef<Container>(null)

  useEffect(
    () => () => {
      if (navigationRef.current === attached.current) navigationRef.current = null
    },
    [],
  )

  return (container) => {
    if (!container) return
    navigationRef.current = container
    attached.current = container
  }
}
