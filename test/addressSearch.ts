import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'

export async function typeSearch(text: string) {
  fireEvent.changeText(await screen.findByRole('searchbox'), text)
}

export async function press(name: string | RegExp) {
  fireEvent.press(await screen.findByRole('button', { name, disabled: false }))
}

export async function pickPrediction(text: string, name: RegExp) {
  await typeSearch(text)
  await press(name)
}

export const expectRoute = (name: string) =>
  waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(name))
