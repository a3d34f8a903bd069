import { withPublicHost } from './withPublicHost'

const HOST = '192.168.1.20'

test('addresses in a body lead a phone back to the computer', async () => {
  const body = JSON.stringify({ image: 'http://localhost:4100/a.png' })
  const headers = { 'content-type': 'application/json', 'content-length': String(body.length) }

  const response = await withPublicHost(new Response(body, { headers }), HOST)

  expect(await response.json()).toEqual({ image: `http://${HOST}:4100/a.png` })
  expect(response.headers.get('content-length')).not.toBe(String(body.length))
})

test('so does a redirect', async () => {
  const redirect = new Response(null, { status: 303, headers: { location: 'http://localhost:4101/paid' } })

  const response = await withPublicHost(redirect, HOST)

  expect([response.status, response.headers.get('location')]).toEqual([303, `http://${HOST}:4101/paid`])
})
