import { showDialog } from './dialogs'
import { simulator } from './simulator'
import type { SimulatedPermission } from './types'

type Answer = Exclude<SimulatedPermission, 'undetermined'>

/** Prompts as a phone does: iOS asks once, Android twice, and after that only the settings can grant it. */
export async function askPermission(
  permission: 'locationPermission' | 'notificationPermission',
  question: string,
): Promise<Answer> {
  const current = simulator.state[permission]
  if (current === 'granted' || current === 'blocked') return current

  const refusal = simulator.state.os === 'android' && current === 'undetermined' ? 'denied' : 'blocked'
  const answer = await new Promise<Answer>((resolve) =>
    showDialog({
      title: question,
      buttons: [
        { text: "Don't allow", onPress: () => resolve(refusal) },
        { text: 'Allow', onPress: () => resolve('granted') },
      ],
    }),
  )
  simulator.update({ [permission]: answer })
  return answer
}
