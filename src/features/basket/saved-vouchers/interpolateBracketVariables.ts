type Variables = Partial<Record<string, string | number>>

/** Fills in names such as "[Value]". One that is unknown, empty or 0 stays as it is. */
export function interpolateBracketVariables(text: string, variables: Variables = {}): string {
  return text.replace(/\[(\w+)\]/g, (bracketed, name: string) => {
    const value = Object.hasOwn(variables, name) ? variables[name] : undefined
    return value ? String(value) : bracketed
  })
}
