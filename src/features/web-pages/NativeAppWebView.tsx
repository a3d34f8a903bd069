import { SiteWebView, type SiteWebViewProps } from './SiteWebView'
import { useStartScript } from './useStartScript'
import { useUBOWebUrlValidation } from './useUBOWebUrlValidation'

type Props = Omit<SiteWebViewProps, 'startScript' | 'shouldLoad'>

/** Hands its pages the bridge data as globals, and of the ordering site loads only the app's own pages. */
export function NativeAppWebView(props: Props) {
  const startScript = useStartScript()
  const { isUBOWebUrlValid } = useUBOWebUrlValidation()

  return <SiteWebView {...props} startScript={startScript} shouldLoad={({ url }) => isUBOWebUrlValid(url)} />
}
