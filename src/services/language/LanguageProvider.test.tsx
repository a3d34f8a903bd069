/*
 * Renders the language provider inside the market provider, on a simulated phone with sandboxed
 * translations. The tests follow a language from stored choice, system setting or market default
 * through to the text on screen, the saved value and the announcement. The culture of the file
 * that supplied a text is checked as well, because the right language can still come from another
 * market's file.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { Suspense, type PropsWithChildren } from 'react'
import { useTranslation } from 'react-i18next'
import { installErrorSink } from '#/services/errors/reportError'
import { useConfig } from '#/services/market/ConfigContext'
import { ConfigProvider } from '#/services/market/ConfigProvider'
import { installSandbox } from '#test/installSandbox'
import { phone } from '#test/phone'
import { useLanguage } from './LanguageContext'
import { LanguageProvider } from './LanguageProvider'
import { getCurrentLanguage, translator } from './translator'

/** A text, and the culture whose file it came from. */
function useText() {
  // With returnDetails, i18next returns an object that also names the culture in which the key was
  // found.
  const { res: text, usedLng: textCulture } = useTranslation('footer').t('LanguageDutch', {
    returnDetails: true,
  })
  return { text, textCulture }
}

async function start(market: string) {
  // Has to be written before rendering, so that the market is in storage when the providers start.
  phone.storage.set('USER_COUNTRY', market)
  const announced: string[] = []
  // Pairs the announced language with the one the translator speaks at that moment, so an
  // announcement made too early would show as unequal halves.
  const onLanguageSet = (language: string) => announced.push(`${language}/${getCurrentLanguage()}`)

  const wrapper = ({ children }: PropsWithChildren) => (
    <ConfigProvider onLeaveMarket={jest.fn()}>
      <Suspense>
        <LanguageProvider hasInternetConnected={phone.online} onLanguageSet={onLanguageSet}>
          {children}
        </LanguageProvider>
      </Suspense>
    </ConfigProvider>
  )
  const useApp = () => ({ ...useLanguage(), ...useConfig(), ...useText() })
  const { result: app, rerender } = renderHook(useApp, { wrapper })
  // The result stays null while the language is unknown or the texts are suspended.
  await waitFor(() => expect(app.current).not.toBeNull())
  return { app, announced, redraw: () => rerender({}) }
}

/**
 * The slice is encoded twice: it is a JSON string inside another JSON object.
 */
const persisted = (slice: object) => JSON.stringify({ applicationReducer: JSON.stringify(slice) })

// First in the file: the translator has no texts yet.
test('texts that failed on a start offline arrive when the network does', async () => {
  const sandbox = installSandbox()
  sandbox.drop('/translations')
  phone.online = false
  const { app, announced, redraw } = await start('AU')
  // With no texts loaded, i18next gives back the key itself.
  expect(app.current.text).toBe('LanguageDutch')
  // This text must be readable without a successful download, since it is needed exactly when
  // there is no network.
  expect(translator.t('no-internet:NoInternetTryAgainButton')).toBe('Try Again')

  sandbox.restore()
  phone.online = true
  // Assigning phone.online renders nothing by itself; the wrapper reads it again only on a new
  // render.
  redraw()

  await waitFor(() => expect(app.current.text).toBe('Nederlands'))
  // One announcement for the start and one for the network change, which runs the whole
  // initialization again.
  expect(announced).toEqual(['en/en', 'en/en'])
  expect(translator.t('menu:No sauce')).toBe('No sauce')
  // i18next escapes interpolated values by default, which would turn the ampersand into an HTML
  // entity.
  expect(translator.t('menu:CardSizeLabel', { name: 'Half & Half' })).toBe('Size of Half & Half')
})

describe('online', () => {
  beforeEach(() => void installSandbox())

  // The columns are the case, the storage, the system language, the expected language and what
  // USER_LANGUAGE holds afterwards. An older choice is copied to the new key, while a derived
  // language is not saved: fr-CA gives fr but leaves the empty string, and de, which BE does not
  // speak, gives nl and leaves the key unset.
  test.each([
    ['the stored choice', { USER_LANGUAGE: 'fr' }, 'nl-BE', 'fr', 'fr'],
    [
      "an older version's choice",
      { 'persist:vantarosApplication': persisted({ language: 'fr' }) },
      'nl-BE',
      'fr',
      'fr',
    ],
    [
      "the system's language",
      { USER_LANGUAGE: '', 'persist:vantarosApplication': persisted({}) },
      'fr-CA',
      'fr',
      '',
    ],
    ["the market's default", {}, 'de-DE', 'nl', undefined],
  ])('starts in %s', async (_, stored, systemLanguage, language, savedAfter) => {
    // Replaces the whole storage, so it must come before start, which adds the market to it.
    phone.storage = new Map(Object.entries(stored))
    phone.language = systemLanguage
    const { app } = await start('BE')

    await waitFor(() => expect(app.current).toMatchObject({ language, textCulture: `${language}-BE` }))
    expect(phone.storage.get('USER_LANGUAGE')).toBe(savedAfter)
  })

  test('damaged stored state is reported, and the app starts all the same', async () => {
    const appInsights = jest.fn()
    installErrorSink(() => ({ userID: null, appInsights, newRelic: jest.fn() }))
    // A lone brace makes JSON.parse throw a SyntaxError; the provider then goes on as if nothing
    // were stored.
    phone.storage.set('persist:vantarosApplication', '{')
    const { app } = await start('NZ')

    await waitFor(() => expect(app.current.textCulture).toBe('en-NZ'))
    expect(appInsights.mock.calls).toMatchObject([['Flow.Error.Generic', { name: 'SyntaxError' }]])
  })

  test('a change is saved, and announced only once the translator speaks the new language', async () => {
    const { app, announced } = await start('JP')
    // Drops the announcement of the start by emptying the very array that the callback keeps
    // pushing to.
    announced.length = 0

    // The app already runs in English, so this returns at once and neither saves nor announces.
    await act(() => app.current.updateLanguage('en'))
    await act(() => app.current.updateLanguage('ja'))

    expect(app.current).toMatchObject({ locale: 'ja-JP', textCulture: 'ja-JP' })
    expect(announced).toEqual(['ja/ja'])
    expect(phone.storage.get('USER_LANGUAGE')).toBe('ja')
  })

  test('another market keeps the language when it speaks it, and otherwise takes its own', async () => {
    phone.language = 'fr-FR'
    const { app } = await start('BE')

    act(() => app.current.changeCountry('FR'))
    await waitFor(() => expect(app.current.textCulture).toBe('fr-FR'))
    // French is spoken in both markets, so only the texts change from fr-BE to fr-FR and no choice
    // is written.
    expect(phone.storage.has('USER_LANGUAGE')).toBe(false)

    // TW does not offer French, so its own language goes through the same path as a customer's
    // choice and is saved.
    act(() => app.current.changeCountry('TW'))
    await waitFor(() => expect(app.current).toMatchObject({ language: 'zh', textCulture: 'zh-TW' }))
    expect(phone.storage.get('USER_LANGUAGE')).toBe('zh')
  })
})
