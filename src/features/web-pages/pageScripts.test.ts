import { runInPage } from '#test/runInPage'
import { isOnSite } from './isOnSite'
import { globalsScript, pageEventScript, windowMessageScript } from './pageScripts'

const SITE = 'https://order.example'
const AWKWARD = `it's  "two" spaces\n\u2028'; window.stolen = 1; //`

test.each([
  ['https://order.example/a?b#c', true],
  ['HTTPS://ORDER.example:443', true],
  ['https://order.example.evil.test/', false],
  ['https://order.example@evil.test/', false],
  ['https://order.example:8443/', false],
  ['http://order.example/', false],
  ['null', false],
])('%s is on the site: %s', (address, isOn) => expect(isOnSite(address, SITE)).toBe(isOn))

test('a value reaches the page as it is, and a secret only reaches the site', () => {
  const script = globalsScript(SITE, { version: AWKWARD, absent: undefined }, { token: AWKWARD })

  expect(runInPage(script, `${SITE}/login`).globals).toStrictEqual({ version: AWKWARD, token: AWKWARD })
  expect(runInPage(script, `${SITE}.evil.test/login`).globals).toStrictEqual({ version: AWKWARD })
})

test.each([
  [pageEventScript(SITE, 'paid', { holder: AWKWARD }), { type: 'paid', detail: { holder: AWKWARD } }],
  [windowMessageScript(SITE, AWKWARD), { type: 'message', data: AWKWARD, targetOrigin: SITE }],
])('an event is raised unaltered, and only on the site', (script, event) => {
  expect(runInPage(script, SITE).events).toEqual([event])
  expect(runInPage(script, `${SITE}@evil.test`).events).toEqual([])
})
