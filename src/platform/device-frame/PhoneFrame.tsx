import { useRef, type CSSProperties } from 'react'
import { system } from '#/platform/system'

function addressWith(name: string, value: string): string {
  const address = new URL(window.location.href)
  address.searchParams.set(name, value)
  return address.href
}

function eraseDevice() {
  localStorage.clear()
  window.location.reload()
}

/** The app runs in an iframe, so the window that it measures and its modal windows are the phone's. */
export function PhoneFrame() {
  const screen = useRef<HTMLIFrameElement>(null)
  const pressBack = () => screen.current?.contentWindow?.simulator.emit('back', null)
  const switchSystem = () =>
    window.location.assign(addressWith('os', system.os === 'ios' ? 'android' : 'ios'))

  return (
    <main style={styles.desk}>
      <iframe ref={screen} title="Vantaro's" src={addressWith('frame', 'off')} style={styles.screen} />
      <div style={styles.controls}>
        {system.os === 'android' && (
          <button onClick={pressBack} style={styles.control}>
            Back button
          </button>
        )}
        <button onClick={switchSystem} style={styles.control}>
          Switch to {system.os === 'ios' ? 'Android' : 'iOS'}
        </button>
        <button onClick={eraseDevice} style={styles.control}>
          Erase app data
        </button>
      </div>
    </main>
  )
}

const styles = {
  desk: {
    position: 'fixed',
    inset: 0,
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    background: '#E9ECF1',
  },
  screen: {
    flex: 'none',
    boxSizing: 'content-box',
    width: 390,
    height: 'min(844px, 100vh - 48px)',
    border: '10px solid #16181D',
    borderRadius: 32,
    background: '#FFFFFF',
    boxShadow: '0 20px 50px rgba(22, 24, 29, 0.25)',
  },
  controls: { display: 'grid', gap: 8 },
  control: {
    padding: '10px 16px',
    border: '1px solid #C5CAD3',
    borderRadius: 8,
    background: '#FFFFFF',
    color: '#16181D',
    font: '14px system-ui, sans-serif',
    cursor: 'pointer',
  },
} satisfies Record<string, CSSProperties>
