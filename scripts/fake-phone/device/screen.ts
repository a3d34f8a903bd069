// Reads the committed views and acts on them. Finding is apart from acting, so that only acting is timed.
import { commits, reactPropsOf, type Props, type View } from './renderer'

const flatten = (views: View[] = []): View[] => views.flatMap((view) => [view, ...flatten(view.children)])

function textOf({ type, props, children }: View): string {
  if (type === 'RCTRawText') return props.text ?? ''
  return children
    .map(textOf)
    .filter(Boolean)
    .join(type.includes('Text') ? '' : ' ')
}

export function textsOf(commit = commits.at(-1)): string[] {
  return flatten(commit?.views)
    .filter(({ type }) => type === 'RCTText')
    .map(textOf)
}

export const notOnScreen = (what: string) => new Error(`Found no ${what} among: ${textsOf().join(' | ')}`)

/** Screens that lie under the top one are still in the tree, and come first. */
function findProps(what: string, matches: (view: View, props: Props) => boolean): Props {
  const found = flatten(commits.at(-1)?.views).findLast((view) => matches(view, reactPropsOf(view)))
  if (!found) throw notOnScreen(what)
  return reactPropsOf(found)
}

/** Presses as a screen reader does, which needs no touch positions. */
export function pressing(name: RegExp) {
  const { onClick } = findProps(`button ${name}`, (view, props) => {
    if (!props.onClick || props.accessibilityState?.disabled) return false
    return name.test(props.accessibilityLabel || props['aria-label'] || textOf(view))
  })
  const target = {}
  return () =>
    onClick?.({ nativeEvent: {}, target, currentTarget: target, stopPropagation() {}, persist() {} })
}

export function typing(text: string) {
  const { onFocus, onChange } = findProps('text field', ({ type }) => type.includes('TextInput'))
  return () => {
    onFocus?.({ nativeEvent: {} })
    onChange?.({ nativeEvent: { text, eventCount: 1 } })
  }
}

/** No page is loaded. This posts what the page in the web view would. */
export function postingFromPage(message: string) {
  const { newSource, onMessage, messagingModuleName } = findProps(
    'web view',
    ({ type }) => type === 'RNCWebView',
  )
  const address = newSource?.uri ?? ''
  const data = message.replace('<address>', () => JSON.stringify(address).slice(1, -1))
  const url = address.match(/^https?:\/\/[^/]+/)?.[0]
  return () => onMessage?.({ nativeEvent: { data, url, messagingModuleName } })
}
