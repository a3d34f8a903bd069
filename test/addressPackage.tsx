import { act, waitFor } from '@testing-library/react-native'
import { useModalSheet } from '#/packages/address-feature/contexts/ModalSheetContext'
import type { ModalSheetScene } from '#/packages/address-feature/core/modalSheetScene'
import { HostPlatformContext } from '#/packages/address-feature/host/useDetectPlatform'
import { renderHookInApp } from './renderHookInApp'
import type { renderInApp } from './renderInApp'

type Options = NonNullable<Parameters<typeof renderInApp>[1]>
type App = Awaited<ReturnType<typeof renderInApp>>

type SheetOptions = Options & {
  prevScenes?: ModalSheetScene[]
  /** Runs once the app is up, for instance to start an order. */
  beforeOpening?: (app: App) => unknown
}

/** Runs a hook of the address package as one of the app's screens would. */
export async function renderAddressHook<Result>(
  useSubject: () => Result,
  { platform, ...options }: Options & { platform?: 'web' } = {},
) {
  const { result: latest, ...app } = await renderHookInApp(useSubject, {
    ...options,
    wrapper: ({ children }) => <HostPlatformContext value={platform}>{children}</HostPlatformContext>,
  })
  const result = {
    get current() {
      return latest()
    },
  }
  return { ...app, result }
}

/** Opens the package's sheet on a scene, above an empty screen. */
export async function renderSheet(
  scene: ModalSheetScene,
  { prevScenes, beforeOpening, ...options }: SheetOptions = {},
) {
  const { result: sheet, ...app } = await renderAddressHook(useModalSheet, options)
  await beforeOpening?.(app)
  act(() => sheet.current.open(scene, prevScenes))
  await waitFor(() => expect(sheet.current.isOpen).toBe(true))
  return { ...app, sheet }
}
