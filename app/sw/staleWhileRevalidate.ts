import { getCache, setCache } from './cache'
import { type Bodies, hasAppSettingsChanged } from './hasAppSettingsChanged'
import { getKey } from './key'
import type { FetchEvent } from './worker'

/** What else a fresh answer leads to, by query or path. */
const callbackMap: Partial<Record<string, (bodies: Bodies) => Promise<void>>> = {
  '/app_settings.json': hasAppSettingsChanged,
}

async function keep(request: Request, cachedBody: unknown, answer: Response) {
  if (!answer.ok) return // else a passing failure would be repeated to the page for an hour
  const { responseBody: fetchedBody } = await setCache(request, answer)
  const { query } = await getKey({ request })
  await callbackMap[query]?.({ cachedBody, fetchedBody })
}

/** Answers from the store at once where it can, and brings the store up to date each time. */
export async function staleWhileRevalidate(event: Pick<FetchEvent, 'request' | 'waitUntil'>): Promise<Response> {
  const { request } = event
  const { response, responseBody } = await getCache(request)
  const network = fetch(request.clone())
  event.waitUntil(
    network.then(
      (answer) => keep(request, responseBody, answer.clone()).catch(() => {}),
      (error) => console.error(error),
    ),
  )
  return response ?? network
}
