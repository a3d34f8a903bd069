/*
 * Joins the layout of the current scene with its title, or gives undefined without a scene, which
 * keeps the sheet from being drawn.
 */
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useTranslation } from '../contexts/AddressFeatureContext'
import type { ModalContent } from '../contexts/ModalSheetContext'
import type { ModalSheetScene } from '../core/modalSheetScene'
import { SHEET_SCENES } from './sheetScenes'

type Options = { scene: ModalSheetScene | undefined; pageTitleOverride: string | undefined }

export function useModalSheetContent({ scene, pageTitleOverride }: Options): ModalContent | undefined {
  // This runs above every screen, none of which should wait for the sheet's titles.
  const { t, ready } = useTranslation('navigation', { useSuspense: false })
  const { serviceMethod } = useCustomer()
  if (!scene) return undefined

  // The time scene is titled by service method, so a `Pickup` order looks up `ModalTitle-Pickup`.
  const subject = scene === 'TimedOrder' ? serviceMethod : scene
  // An override shows even before the texts are ready.
  const title = pageTitleOverride || (ready && subject ? t(`ModalTitle-${subject}`) : '')
  return { ...SHEET_SCENES[scene], title }
}
