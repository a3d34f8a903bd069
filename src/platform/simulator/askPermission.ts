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
  // The system's dialog takes the foreground, and the app looks at its permissions again on its return.
  simulator.emit('appState', 'inactive')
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
  simulator.emit('appState', 'active')
  return answer
}
