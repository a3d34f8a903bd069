// React Native flushes React's updates in a microtask, so an unmount stops what its answer would have set off. The test
// renderer leaves them to the scheduler, a whole turn of the event loop later. Loaded before it, this closes the gap.
const scheduler = jest.requireActual<{
  unstable_ImmediatePriority: number
  unstable_scheduleCallback: (priority: number, callback: () => void, options?: object) => object
}>('scheduler')

const { unstable_ImmediatePriority: IMMEDIATE, unstable_scheduleCallback: scheduleTask } = scheduler

scheduler.unstable_scheduleCallback = (priority, callback, options) => {
  if (priority !== IMMEDIATE) return scheduleTask(priority, callback, options)
  // Cancelling a task empties its `callback`. Fake timers would replace `queueMicrotask`.
  const task = { callback }
  void Promise.resolve().then(() => task.callback?.())
  return task
}
