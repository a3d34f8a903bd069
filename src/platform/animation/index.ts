/** The value for `useNativeDriver`. A browser has no such driver, and a loop that asks for it runs only once. */
export const HAS_NATIVE_DRIVER: boolean = false
