import { useReporting } from './reporting'

export function useModalReporting({ trackingId }: { trackingId: string }) {
  const { trackEvent } = useReporting()
  return {
    reportModalOpen: () => trackEvent('ui_modal_open', { trackingId }),
    reportModalClose: () => trackEvent('ui_modal_close', { trackingId }),
  }
}
