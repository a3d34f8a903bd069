import { useSyncExternalStore } from 'react'
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native'
import { closeDialog, dialogQueue, dismissDialog } from '#/platform/simulator/dialogs'

function subscribe(onChange: () => void) {
  const subscription = dialogQueue.subscribe(onChange)
  return () => subscription.unsubscribe()
}

export function SystemDialogs() {
  const dialog = useSyncExternalStore(subscribe, () => dialogQueue.value[0])
  if (!dialog) return null
  const { title, message, pageUrl, buttons } = dialog

  return (
    <Modal transparent aria-label="System dialog" onRequestClose={() => dismissDialog(dialog)}>
      <View style={styles.backdrop}>
        <div aria-hidden style={{ position: 'absolute', inset: 0 }} onClick={() => dismissDialog(dialog)} />
        <View
          role="alertdialog"
          aria-label={title || message}
          style={[styles.dialog, !!pageUrl && styles.page]}
        >
          {!!title && <Text style={styles.title}>{title}</Text>}
          {!!message && <Text style={styles.message}>{message}</Text>}
          {!!pageUrl && <iframe title="In-app browser" src={pageUrl} style={{ flex: 1, border: 0 }} />}
          <View style={styles.buttons}>
            {buttons.map(({ text, style, onPress }) => (
              <Pressable
                key={text}
                role="button"
                style={styles.button}
                onPress={() => {
                  closeDialog(dialog)
                  onPress?.()
                }}
              >
                <Text style={[styles.label, style === 'destructive' && styles.destructive]}>{text}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', padding: 28, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  dialog: { gap: 12, padding: 24, paddingBottom: 12, borderRadius: 24, backgroundColor: '#FFFFFF' },
  page: { flex: 1, marginHorizontal: -28, marginBottom: -28, paddingHorizontal: 12, borderRadius: 0 },
  title: { fontSize: 19, fontWeight: '600', color: '#16181D' },
  message: { fontSize: 15, lineHeight: 21, color: '#444A55' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginRight: -12 },
  button: {
    minHeight: 44,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 22,
  },
  label: { fontSize: 15, fontWeight: '600', color: '#0B57D0' },
  destructive: { color: '#B3261E' },
})
