import type { FrameLocator, Page } from '@playwright/test'
import { SITE_COOKIE } from '../../sandbox/chain/siteCookie'
import type { Sandbox } from '../../sandbox/createSandbox'
import { ORIGINS } from '../../sandbox/origins'
import type { Device } from './Device'
import { expect } from './fixture'

const TOKEN_ENTRY = 'keychain:customerToken'

export const IDENTITY_PROVIDER_FLAGS = {
  customers: true,
  ForgeRockIdentityProvider: true,
  IdentityProviderOAuthIssuer: `${ORIGINS.identity}/`,
}

/** Call before the first load: the app then finds this token in its keychain. Only once, so a sign-out lasts. */
export async function storeToken(page: Page, token: string) {
  await page.addInitScript(
    ({ entry, token }) => {
      if (window !== window.top || !location.protocol.startsWith('http')) return
      if (localStorage.getItem('journey:token-stored')) return
      localStorage.setItem('journey:token-stored', 'true')
      localStorage.setItem(entry, token)
    },
    { entry: TOKEN_ENTRY, token },
  )
}

export const storedToken = (page: Page) => page.evaluate((entry) => localStorage.getItem(entry), TOKEN_ENTRY)

/** Puts another token in the keychain of the running app. */
export const replaceToken = (page: Page, token: string) =>
  page.evaluate(({ entry, token }) => localStorage.setItem(entry, token), { entry: TOKEN_ENTRY, token })

/** Call before the first load: the app and the ordering site both remember this customer from an earlier visit. */
export async function rememberCustomer(page: Page, sandbox: Sandbox, customerId = 'customer-mia') {
  sandbox.setFlags({ customers: true })
  await page.context().addCookies([{ name: SITE_COOKIE, value: customerId, url: ORIGINS.site }])
  await storeToken(page, sandbox.tokenFor(customerId))
}

/** Runs a step that starts the app, and waits until the stored token's customer has been loaded. */
export async function untilSignedIn(page: Page, launch: () => Promise<unknown>) {
  const details = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('termsAndConditionsAccepted')),
  )
  await launch()
  await (await details).finished()
}

export async function launchSignedIn(page: Page, sandbox: Sandbox, customerId?: string) {
  await rememberCustomer(page, sandbox, customerId)
  await untilSignedIn(page, () => page.goto('/'))
}

export const loginPage = (device: Device) => device.webView('webview-login')

export const identityProviderPage = (device: Device) => device.dialog.frameLocator('iframe')

/** On the site's login page or the identity provider's, whichever is open. */
export async function signInOn(page: Page, signInPage: FrameLocator, email = 'mia@example.com') {
  await signInPage.getByLabel('Email').fill(email)
  await signInPage.getByRole('button', { name: 'Log in', exact: true }).click()
  await expect(page.getByText('You’re logged in.')).toBeVisible()
}
