import * as v from 'valibot'
import { withoutQuery } from '#/services/errors/withoutQuery'
import { useAnalytics } from '../senders/useAnalytics'
import { useAppInsights } from '../senders/useAppInsights'
import { trackingMessage } from './trackingMessages'
import { usePageEventReport } from './usePageEventReport'

type Options = {
  /** Where the sign-in was started from. */
  authLocation?: string
}

export function useReportWebView() {
  const reportPageEvent = usePageEventReport()
  const { sendAnalytics } = useAnalytics()
  const { sendAppInsights } = useAppInsights()

  return {
    /** True when the text was a tracking message and has been dealt with; false leaves it to the screen. */
    reportWebView: async (text: string, options: Options = {}): Promise<boolean> => {
      try {
        const { event, ...fields } = v.parse(trackingMessage, JSON.parse(text)).data
        await reportPageEvent(event, fields, options.authLocation)
        return true
      } catch {
        return false
      }
    },

    reportWebViewLoadRequest: (address: string, shouldLoad: boolean) => {
      const url = withoutQuery(address)
      void sendAnalytics('webview_load_request', { url, shouldLoad })
      void sendAppInsights('Flow.WebView.LoadRequest', { Url: url, ShouldLoad: shouldLoad })
    },
  }
}
