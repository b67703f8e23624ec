import { get, set } from 'idb-keyval'
import { getKey } from './key'
import { store } from './store'

const DEFAULT_SECONDS = 3600

interface StoredResponse {
  headers: Record<string, string>
  status: number
  statusText: string
  body: unknown
}

interface Entry {
  query: string
  response: StoredResponse
  /** In ms since the epoch. */
  timestamp: number
}

export const serializeResponse = async (response: Response): Promise<StoredResponse> => ({
  headers: Object.fromEntries(response.headers),
  status: response.status,
  statusText: response.statusText,
  body: await response.json(),
})

/** A request may name its own limit ("max-age=60"); one that names none in its header wants a fresh answer. */
const secondsFresh = (request: Request) => {
  const header = request.headers.get('Cache-Control')
  return header === null ? DEFAULT_SECONDS : Number.parseInt(header.split('=')[1] ?? '', 10) || 0
}

export async function getCache(request: Request): Promise<{ response: Response | null; responseBody: unknown }> {
  const nothing = { response: null, responseBody: '' }
  try {
    const entry = await get<Entry>((await getKey({ request })).id, store)
    if (!entry) return nothing
    if (Date.now() - entry.timestamp > secondsFresh(request) * 1000) {
      console.log('Cache expired. Load from API endpoint.')
      return nothing
    }
    const { body, ...head } = entry.response
    const response = new Response(JSON.stringify(body), head)
    console.log('Load response from cache.')
    return { response, responseBody: body }
  } catch {
    return nothing
  }
}

export async function setCache(request: Request, response: Response): Promise<{ responseBody: unknown }> {
  const { query, id } = await getKey({ request })
  const serialized = await serializeResponse(response)
  const entry: Entry = { query, response: serialized, timestamp: Date.now() }
  await set(id, entry, store)
  return { responseBody: serialized.body }
}
