import { firstVisits } from '../firstVisits'
import { ratio } from '../results'

export async function measureLaunch() {
  const samples = (await firstVisits()).map(({ launch, bareLaunch }) => ({
    subject: launch.cpuMs,
    baseline: bareLaunch.cpuMs,
  }))
  return [ratio('Script time to a usable home, against a bare frame', 7, samples)]
}
