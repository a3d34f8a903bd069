/** The test id of a component's part, which exists only when the component has one. */
export function partId(parentId: string | undefined, part: string): string | undefined {
  return parentId ? `${parentId}.${part}` : undefined
}
