// Time is simulated: it jumps to the next timer, so waiting costs nothing and every run takes the same course.
import type { Question } from '../protocol'
import { host, reportError } from './host'

type Timer = { id: number; callback: () => void; due: number; period?: number }

const timers = new Map<number, Timer>()
let lastId = 0
let elapsedMs = 0
let isHeld = false
let heldCpuMs = 0

export const elapsed = () => elapsedMs

export function schedule(callback: () => void, delay: unknown = 0, { repeats = false } = {}): number {
  const wait = Math.max(Number(delay) || 0, repeats ? 1 : 0)
  timers.set(++lastId, { id: lastId, callback, due: elapsedMs + wait, period: repeats ? wait : undefined })
  return lastId
}

export const cancel = (id: number) => void timers.delete(id)

export const sleep = (delay: number) => new Promise<void>((resolve) => schedule(resolve, delay))

/** Runs one timer a task, so that the promises it settles run before the next. */
export function tick() {
  let next: Timer | undefined
  for (const timer of timers.values()) if (!next || timer.due < next.due) next = timer
  if (!next) return

  elapsedMs = next.due
  if (next.period) next.due += next.period
  else timers.delete(next.id)
  try {
    next.callback()
  } catch (error) {
    reportError(error)
  }
  if (!isHeld) host.nextTask(tick)
}

/** Asks `FakePhone`, after a delay. However long it takes to reply, neither clock runs. */
export function ask<Reply>(question: Question, delay = 0): Promise<Reply> {
  return new Promise((resolve) => {
    schedule(() => {
      isHeld = true
      const askedAt = host.cpuMs()
      host.ask(question, (reply) => {
        isHeld = false
        heldCpuMs += host.cpuMs() - askedAt
        resolve(reply as Reply)
        host.nextTask(tick)
      })
    }, delay)
  })
}

export type Moment = { cpuMs: number; elapsedMs: number }

export const thisMoment = (): Moment => ({ cpuMs: host.cpuMs() - heldCpuMs, elapsedMs })
