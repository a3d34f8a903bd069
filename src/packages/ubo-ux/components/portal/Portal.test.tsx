/*
 * Tests portals through the components that use them and through a named host. Together the cases
 * cover what content keeps from its opener, which window it lands in as dialogs come and go, and
 * when it leaves its host.
 */
import { screen, userEvent, within } from '@testing-library/react-native'
import { Modal as SystemModal, Text, View } from 'react-native'
import { renderReporting } from '#test/renderReporting'
import { KitLanguageProvider } from '../../runtime/translation'
import { buildTheme } from '../../theme/theme'
import { ThemeProvider } from '../../theme/ThemeProvider'
import { Sheet } from '../sheet/Sheet'
import { SnackBar } from '../snack-bar/SnackBar'
import { Tooltip } from '../tooltip/Tooltip'
import { Portal } from './Portal'
import { PortalHost } from './PortalHost'

test('overlay content keeps the theme, reporting and language of its opener', async () => {
  const reports = renderReporting(
    <ThemeProvider theme={buildTheme(2)}>
      <KitLanguageProvider language="fr">
        <SnackBar
          trackingId="saved"
          content="Saved"
          actionLabel="Undo"
          onAction={jest.fn()}
          onClose={jest.fn()}
        />
      </KitLanguageProvider>
    </ThemeProvider>,
  )
  await userEvent.press(screen.getByTestId('saved.action-button'))
  await userEvent.press(screen.getByRole('button', { name: /fermer/i }))

  // The doubled theme, the French button name and the reports below must all come from the
  // opener's contexts, which the portal wraps around the content again.
  expect(screen.getByTestId('saved.content')).toHaveStyle({ fontSize: 32 })
  expect(reports).toEqual(['ui_press saved.action Button', 'ui_press saved.close ButtonIcon'])
})

test('a snack bar rises above an open sheet and outlives it, while a tooltip stays with its target', () => {
  const overlays = (isSheetOpen: boolean) => (
    <>
      <SnackBar trackingId="saved" content="Saved" />
      <Tooltip type="tail" content="Try this" />
      <Sheet trackingId="sheet" visible={isSheetOpen} />
    </>
  )
  renderReporting(overlays(true))
  const sheet = within(screen.UNSAFE_getByType(SystemModal))

  // Hidden elements are counted too, so a second copy left behind the sheet would fail this.
  expect(screen.getAllByText('Saved', { includeHiddenElements: true })).toHaveLength(1)
  expect(sheet.getByText('Saved')).toBeOnTheScreen()
  expect(sheet.queryByText('Try this')).toBeNull()

  // Closing the sheet takes its host away, so the snack bar has to fall back to the host of the
  // window beneath.
  screen.rerender(overlays(false))
  expect(screen.getByText('Saved')).toBeOnTheScreen()
  expect(screen.getByText('Try this')).toBeOnTheScreen()
})

test('a named host shows the latest content for as long as the portal is mounted', () => {
  // Without a message the portal itself unmounts, while the host stays.
  const scene = (message?: string) => (
    <>
      {message && (
        <Portal hostName="banner">
          <Text>{message}</Text>
        </Portal>
      )}
      <View testID="host">
        <PortalHost name="banner" />
      </View>
    </>
  )
  renderReporting(scene('Added'))
  // The portal keeps its id across this render, so the store replaces its entry in place instead
  // of adding a second one.
  screen.rerender(scene('Removed'))
  expect(screen.getByTestId('host')).toHaveTextContent('Removed')

  screen.rerender(scene())
  expect(screen.getByTestId('host')).toBeEmptyElement()
})
