import once from 'lodash/once'

/** Runs `install` once: when one of these members of `Intl` is first read, or when the result is called. */
export function onFirstUse(members: string[], install: () => void): () => void {
  const originals = members.map((name) => ({ name, descriptor: Object.getOwnPropertyDescriptor(Intl, name) }))

  const run = once(() => {
    // A polyfill looks at what the runtime has before it takes its place.
    for (const { name, descriptor } of originals) {
      if (descriptor) Object.defineProperty(Intl, name, descriptor)
      else Reflect.deleteProperty(Intl, name)
    }
    install()
  })

  for (const name of members) {
    Object.defineProperty(Intl, name, {
      configurable: true,
      get(): unknown {
        run()
        return Reflect.get(Intl, name)
      },
    })
  }
  return run
}
