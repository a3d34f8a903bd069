export type Page = {
  title: string
  port: number
  folder: string
  /** The module that registers the page's root in place of the app's. */
  rootModule?: string
}

/** What can be built for the browser. */
export const PAGES = {
  app: { title: "Vantaro's", port: 8081, folder: 'dist/app' },
  catalogue: {
    title: 'The catalogue',
    port: 8082,
    folder: 'dist/catalogue',
    rootModule: 'catalogue/registerRoot.ts',
  },
} satisfies Record<string, Page>

export const originOf = (page: Page) => `http://localhost:${page.port}`
