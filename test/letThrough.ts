import { act } from '@testing-library/react-native'

/** Lets held requests through, and gives their answers time to do harm. */
export const letThrough = (held: { release: () => void }) =>
  act(async () => {
    held.release()
    await new Promise((resume) => setTimeout(resume, 200))
  })
