import { launch } from '../launch'
import { appRelease, bareFrameRelease } from '../releases'
import { ratio, repeat } from '../results'

const REPEATS = 7
const MINUTE_MS = 60_000

/** Germany asks for consent. */
const COUNTRIES = ['AU', 'DE']

/** In turn, so that a busy machine slows all of them. */
async function launchEach() {
  const { cpuMs: bareFrame } = await launch(bareFrameRelease())
  const app: Record<string, number> = {}
  for (const country of COUNTRIES) {
    const first = await launch(appRelease('android'), { country })
    const earlier = { storage: first.storage, agoMs: MINUTE_MS }
    const later = await launch(appRelease('android'), { country, earlier })
    app[`First launch in ${country}`] = first.cpuMs
    app[`Later launch in ${country}`] = later.cpuMs
  }
  return { app, bareFrame }
}

export async function measureLaunch() {
  // The first run of a script compiles it, and is not counted.
  const { app } = await launchEach()
  const samples = await repeat(REPEATS, launchEach)
  return Object.keys(app).map((name) =>
    ratio(
      `${name}, script time to a usable home, against a bare frame`,
      5,
      samples.map((sample) => ({ subject: sample.app[name] ?? NaN, baseline: sample.bareFrame })),
    ),
  )
}
