/** The id of a component's part, when the component itself has one. */
export const prefixedId = (prefix: string, testID: string | undefined) => testID && prefix + testID

export const suffixedId = (testID: string | undefined, suffix: string) => testID && testID + suffix
