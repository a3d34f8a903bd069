// The native side of React's renderer. It keeps the tree of views and lays nothing out.
import { schedule, thisMoment, type Moment } from './clock'
import { lenient } from './lenient'

export const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1, densityDpi: 480 }
export const SAFE_AREA = {
  insets: { top: 24, bottom: 16, left: 0, right: 0 },
  frame: { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height },
}
const LAYOUT = { x: 0, y: 0, width: WINDOW.width, height: 700 }

/** The little that we read of a view's props. */
export type Props = Partial<Record<`on${string}`, (event: object) => void>> & {
  text?: string
  accessibilityLabel?: string
  accessibilityState?: { disabled?: boolean }
  'aria-label'?: string
  newSource?: { uri: string }
  messagingModuleName?: string
}

type Fiber = { stateNode?: { canonical?: { currentProps: Props } } }

export type View = { type: string; fiber: Fiber; props: Props; children: View[] }

export type Commit = Moment & { views: View[] }

/** The trees that were committed. They never change, so they can be searched once the timing is over. */
export const commits: Commit[] = []

const awaitingLayout: View[] = []

/** The native side is told only that a handler exists. The handlers themselves are in React's props. */
export const reactPropsOf = (view: View): Props => view.fiber.stateNode?.canonical?.currentProps ?? {}

function reportLayout(view: View) {
  const { onLayout, onInsetsChange } = reactPropsOf(view)
  onLayout?.({ nativeEvent: { layout: LAYOUT }, persist() {} })
  onInsetsChange?.({ nativeEvent: SAFE_AREA })
}

function clone({ type, fiber, props }: View, changes: Props | undefined, children: View[]): View {
  return { type, fiber, props: changes ? { ...props, ...changes } : props, children }
}

export function installRenderer() {
  Object.assign(globalThis, {
    __nativeComponentRegistry__hasComponent: () => true,
    nativeFabricUIManager: lenient({
      createNode(_tag: number, type: string, _rootTag: number, props: Props | null, fiber: Fiber) {
        const view: View = { type, fiber, props: props ?? {}, children: [] }
        if (view.props.onLayout || type.includes('SafeArea')) awaitingLayout.push(view)
        return view
      },
      cloneNodeWithNewProps: (view: View, changes: Props) => clone(view, changes, view.children.slice()),
      cloneNodeWithNewChildren: (view: View) => clone(view, undefined, []),
      cloneNodeWithNewChildrenAndProps: (view: View, changes: Props) => clone(view, changes, []),
      appendChild: (parent: View, child: View) => parent.children.push(child),
      createChildSet: () => [],
      appendChildToSet: (set: View[], child: View) => set.push(child),
      completeRoot(_rootTag: number, views: View[]) {
        commits.push({ views, ...thisMoment() })
        const mounted = awaitingLayout.splice(0)
        if (mounted.length > 0) schedule(() => mounted.forEach(reportLayout))
      },
      unstable_DiscreteEventPriority: 1,
      unstable_getCurrentEventPriority: () => 0,
    }),
  })
}
