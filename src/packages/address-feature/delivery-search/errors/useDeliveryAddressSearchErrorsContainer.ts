/*
 * Chooses the panel for the current error and hands it out just when its place matches the
 * caller's. Several callers can therefore receive the same error while one place shows it.
 */
import { useDetectPlatform } from '../../host/useDetectPlatform'
import type { DeliverySearchError } from '../useDeliverySearchError'
import { type ErrorPlace, getErrorPanelForError } from './errorPanels'
import { type FallbackSearchProps, useFallbackContext } from './fallbackSearch'

export type ErrorsContainerProps = FallbackSearchProps & {
  currentError?: DeliverySearchError
  /** The caller's place. Each error belongs to one place, so it never shows twice. */
  currentComponent: ErrorPlace
}

export function useDeliveryAddressSearchErrorsContainer({
  currentError,
  currentComponent,
  ...search
}: ErrorsContainerProps) {
  const { platform } = useDetectPlatform()
  // Runs even without an error, because React needs the same hooks in every render.
  const context = useFallbackContext(search)

  const panel = currentError?.errorCode ? getErrorPanelForError(currentError, platform, context) : undefined
  // Without an error the panel is undefined, which matches neither place.
  const isShown = panel?.ComponentDisplayError === currentComponent

  return { errorToDisplay: isShown ? panel : undefined }
}
