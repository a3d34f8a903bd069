import { simulator } from '#/platform/simulator/simulator'
import type { NetworkState, Reachability } from './types'

// The browser's own answer is ignored: the sandbox is within reach even when the computer is offline.
function networkState(): NetworkState {
  const { online } = simulator.state
  return { type: online ? 'wifi' : 'none', isConnected: online, isInternetReachable: online }
}

export const reachability: Reachability = {
  current: () => Promise.resolve(networkState()),
  subscribe(listener) {
    let wasOnline = simulator.state.online
    listener(networkState())
    return simulator.on('stateChanged', () => {
      if (simulator.state.online === wasOnline) return
      wasOnline = simulator.state.online
      listener(networkState())
    })
  },
}
