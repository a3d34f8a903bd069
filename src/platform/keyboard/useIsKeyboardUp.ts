import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { system } from '#/platform/system'

/** iOS tells of a move as it begins, Android once it is over. `KeyboardAvoidingView` goes by the same events. */
const MOVE = system.os === 'ios' ? 'keyboardWill' : 'keyboardDid'

/** For what would ride up on the keyboard, and take the room of what is typed and found. */
export function useIsKeyboardUp(): boolean {
  const [isUp, setIsUp] = useState(false)

  useEffect(() => {
    const listeners = [
      Keyboard.addListener(`${MOVE}Show`, () => setIsUp(true)),
      Keyboard.addListener(`${MOVE}Hide`, () => setIsUp(false)),
    ]
    return () => listeners.forEach((listener) => listener.remove())
  }, [])

  return isUp
}
