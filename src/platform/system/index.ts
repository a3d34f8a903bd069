/*
 * Reads the simulated system once, at load, so a later change of `os` shows only after a reload.
 */
import { simulator } from '#/platform/simulator/simulator'
import type { System } from './types'

const { os } = simulator.state

export const system: System = { os, version: os === 'ios' ? '18.2' : '35' }
