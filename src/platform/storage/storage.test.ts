/*
 * Checks that `load` gives null for absent keys and for broken JSON, which `saveString` can store
 * because it writes text unchanged.
 */
import { storage } from '#/platform/storage'

test('a missing or damaged value reads as nothing', async () => {
  await storage.save('whole', { lines: 2 })
  await storage.saveString('damaged', '{"lines":')
  expect(await Promise.all(['whole', 'damaged', 'missing'].map(storage.load))).toEqual([
    { lines: 2 },
    null,
    null,
  ])
})
