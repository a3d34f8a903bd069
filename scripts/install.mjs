// Runs before anything is installed, so it may use nothing but Node.
import { execSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'

const STAMP = 'node_modules/.installed-lock'
/**
 * A changed patch leaves the lock file as it was, so the patches are hashed too.
 */
const INPUTS = ['package-lock.json', ...readdirSync('patches').map((name) => `patches/${name}`)]
const inputsHash = INPUTS.reduce(
  (hash, file) => hash.update(readFileSync(file)),
  createHash('sha256'),
).digest('hex')

if (!existsSync(STAMP) || readFileSync(STAMP, 'utf8') !== inputsHash) {
  console.log('Installing dependencies…')
  execSync('npm ci --include=dev --loglevel=error', { stdio: 'inherit' })
  // Written last: a failed `npm ci` throws before this, so the next run tries again.
  writeFileSync(STAMP, inputsHash)
}
