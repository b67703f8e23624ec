type Payload = Record<string, unknown>

/** An endless iterator that ends at once when its reader leaves, as an async generator that waits would not. */
function stream<T>(start: (push: (value: T) => void) => () => void): AsyncIterableIterator<T> {
  const queue: T[] = []
  let wake: ((result: IteratorResult<T>) => void) | undefined
  const stop = start((value) => {
    if (wake) {
      wake({ value, done: false })
      wake = undefined
    } else queue.push(value)
  })
  return {
    [Symbol.asyncIterator]() {
      return this
    },
    next: () =>
      queue.length
        ? Promise.resolve({ value: queue.shift()!, done: false })
        : new Promise((done) => {
            wake = done
          }),
    return: async () => {
      stop()
      wake?.({ value: undefined, done: true })
      return { value: undefined, done: true }
    },
  }
}

/** What the tenant tells its clients: one channel for each subscription field. */
export function createEvents() {
  const listeners = new Map<string, Set<(payload: Payload | null, value: unknown) => void>>()
  const of = (field: string) => listeners.get(field) ?? listeners.set(field, new Set()).get(field)!
  return {
    /** Sends an event to everybody whose arguments agree with the payload; `value` where a scalar is told instead. */
    publish(field: string, payload: Payload | null, value: unknown = payload) {
      for (const listener of of(field)) listener(payload, value)
    },
    /** The resolver of a subscription field. */
    subscribe: (field: string) => (wanted: Payload) =>
      stream<Payload>((push) => {
        const listener = (payload: Payload | null, value: unknown) => {
          const concerns = Object.entries(wanted).every(
            ([key, value]) => value === null || !payload || !(key in payload) || payload[key] === value,
          )
          if (concerns) push({ [field]: value })
        }
        of(field).add(listener)
        return () => of(field).delete(listener)
      }),
    /** How many clients listen to a field at this moment. */
    count: (field: string) => of(field).size,
  }
}
