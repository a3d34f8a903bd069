/** Loads Google's map script for a key. Asking again for the same key reuses the script. */
export type GetLoaderInstance = (apiKey: string) => { load: () => Promise<void> }
