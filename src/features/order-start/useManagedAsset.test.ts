/*
 * Checks the full address of the one asset whose path takes both the market and the language.
 */
import { renderHookInApp } from '#test/renderHookInApp'
import { useManagedAsset } from './useManagedAsset'

test("an asset lies on the market's ordering site, named after the market and the language", async () => {
  const { result } = await renderHookInApp(() => useManagedAsset('menu_background'), { market: 'NZ' })

  expect(result().uri).toMatch(
    /^http.+\/ManagedAssets\/mobile_images\/menu-background\/Background-NZ-EN\.jpg$/,
  )
})
