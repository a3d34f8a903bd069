import { connectBackend } from '#test/connectBackend'
import { installSandbox } from '#test/installSandbox'
import { startTranslator } from './startTranslator'
import { translator } from './translator'

test("a host that never answers holds up home's texts and those of later screens together", async () => {
  jest.useFakeTimers()
  installSandbox().hold('/translations')
  connectBackend()

  void startTranslator('en', 'AU')
  await jest.advanceTimersByTimeAsync(12_000)

  expect(['home', 'menu'].map((namespace) => translator.hasLoadedNamespace(namespace))).toEqual([true, true])
})
