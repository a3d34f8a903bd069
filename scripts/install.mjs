// Runs before anything is installed, so it may use nothing but Node.
import { execSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'

const STAMP = 'node_modules/.installed-lock'
const lockHash = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex')

if (!existsSync(STAMP) || readFileSync(STAMP, 'utf8') !== lockHash) {
  console.log('Installing dependencies…')
  execSync('npm ci --include=dev --loglevel=error', { stdio: 'inherit' })
  writeFileSync(STAMP, lockHash)
}
