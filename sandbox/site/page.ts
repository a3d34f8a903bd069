import { respond } from '../routes/route'
import { appScript } from './appScript'
import { frameScript } from './frameScript'
import { html, type Html } from './html'
import { styles } from './styles'

type Page = {
  title: string
  body: Html
  /** Runs once the body is there, with `data`, `$` and `app` in scope. */
  script?: string
  data?: unknown
  /** Heads the page of a site that is not the chain's. The chain's own pages stand under the app's header. */
  brand?: string
}

const element = (tag: 'script' | 'style', code: string): Html => ({ markup: `<${tag}>${code}</${tag}>` })

/** Where each page of the ordering site fetches its script, under its own path. */
export const SCRIPTS = '/scripts'

/** Such a page has loaded before it shows or says anything, and never does if its script fails to come. */
const onceFetched = (code: string) => `
fetch('${SCRIPTS}' + location.pathname).then(({ ok }) => {
  if (!ok) return
  ${code}
  document.body.hidden = false
}, () => {})`

/** The layout of every page that the sandbox serves. */
export function page({ title, body, script = '', data = {}, brand }: Page): Response {
  // A text holding "</script>" would otherwise end the element.
  const dataLiteral = JSON.stringify(data).replaceAll('<', '\\u003c')
  const code = `${appScript}\nconst data = ${dataLiteral}\n;${script}`
  const isFetched = script !== '' && !brand

  const { markup } = html`<!doctype html>
    <html lang="en">
      <head>
        ${element('script', frameScript)}
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        ${element('style', styles)}
      </head>
      <body ${isFetched && 'hidden'}>
        ${brand && html`<header>${brand}</header>`}
        <main>${body}</main>
        ${element('script', isFetched ? onceFetched(code) : code)}
      </body>
    </html>`
  return respond(markup, 'text/html')
}
