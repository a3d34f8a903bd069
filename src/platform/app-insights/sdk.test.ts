import { waitFor } from '@testing-library/react-native'
import { loadAppInsights } from './sdk'

const INGESTION = 'https://ingestion.example'
const SEARCH = 'https://maps.example/search?query=12+Wattle+Street&key=map-key'

test('the real SDK sends our events with their own times, but reports no request and fetches no settings', async () => {
  const urls = new Set<string>()
  let sent = ''
  globalThis.fetch = async (input) => {
    const request = new Request(input)
    urls.add(request.url)
    const body = await request.text()
    sent += body
    return new Response('{}')
  }
  const insights = loadAppInsights(`InstrumentationKey=1;IngestionEndpoint=${INGESTION}`)

  await fetch(SEARCH)
  insights.trackEvent('Searched', {}, new Date('2026-01-02T03:04:05Z'))
  insights.unload()

  await waitFor(() => expect(sent).toContain('Searched'))
  expect(sent).toContain('"time":"2026-01-02T03:04:05.000Z"')
  expect(sent).not.toContain('Wattle')
  expect([...urls]).toEqual([SEARCH, `${INGESTION}/v2/track`])
})
