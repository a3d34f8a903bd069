import { type ReactNode, use, useId, useLayoutEffect } from 'react'
import { ReportingContext } from '../../runtime/reporting'
import { KitLanguageContext } from '../../runtime/translation'
import { ThemeContext } from '../../theme/ThemeProvider'
import { OverlayContext } from './OverlayContext'
import { ROOT_HOST } from './portalStore'

type Props = {
  hostName?: string
  /** For content placed beside a view: it stays in that view's window, below any dialog opened later. */
  anchored?: boolean
  children?: ReactNode
}

/**
 * Draws its children in the frontmost host of a name, or in place where there is no `OverlayProvider`.
 * They keep the kit's theme, reporting and language; every other context is the host's.
 */
export function Portal({ hostName = ROOT_HOST, anchored = false, children }: Props) {
  const theme = use(ThemeContext)
  const reporting = use(ReportingContext)
  const language = use(KitLanguageContext)
  const overlayWindow = use(OverlayContext)
  const id = useId()

  const store = overlayWindow?.store
  const hostId = anchored ? overlayWindow?.rootHostId : undefined

  useLayoutEffect(() => {
    const content = (
      <ThemeContext value={theme}>
        <ReportingContext value={reporting}>
          <KitLanguageContext value={language}>{children}</KitLanguageContext>
        </ReportingContext>
      </ThemeContext>
    )
    store?.setEntry({ id, hostName, hostId, content })
  }, [store, id, hostName, hostId, theme, reporting, language, children])

  useLayoutEffect(() => () => store?.removeEntry(id), [store, id])

  return store ? null : children
}
