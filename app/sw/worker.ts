/** What the worker uses of its surroundings; the type checker knows only those of a page. */
export interface FetchEvent {
  readonly request: Request
  respondWith(answer: Promise<Response>): void
  /** Keeps the worker alive until the work is done. */
  waitUntil(work: Promise<unknown>): void
}

interface ServiceWorker {
  readonly clients: {
    matchAll(options: { type: 'window'; includeUncontrolled: boolean }): Promise<{ postMessage(data: unknown): void }[]>
  }
  addEventListener(type: 'fetch', listener: (event: FetchEvent) => void): void
}

export const worker = () => globalThis as unknown as ServiceWorker
