import { isAbsolute } from 'kits/session-native/addresses'
import { findOutWhetherSessionHolds } from 'kits/session-native/doubtedSession'
import { failWithoutSession, fetchWithKeys, withoutKeys } from './fetchWithKeys'
import { HttpError } from './HttpError'

export type UploadProgress = { loaded: number; total: number }
export interface RequestOptions {
  headers?: Record<string, string>
  onUploadProgress?: (progress: UploadProgress) => void
}

export interface HttpClient {
  // biome-ignore lint/suspicious/noExplicitAny: the caller knows the endpoint's answer
  request<Answer = any>(method: string, address: string, body?: unknown, options?: RequestOptions): Promise<Answer>
  // biome-ignore lint/suspicious/noExplicitAny: as above
  get<Answer = any>(address: string, options?: RequestOptions): Promise<Answer>
  // biome-ignore lint/suspicious/noExplicitAny: as above
  post<Answer = any>(address: string, body?: unknown, options?: RequestOptions): Promise<Answer>
  // biome-ignore lint/suspicious/noExplicitAny: as above
  put<Answer = any>(address: string, body?: unknown, options?: RequestOptions): Promise<Answer>
  // biome-ignore lint/suspicious/noExplicitAny: as above
  delete<Answer = any>(address: string, body?: unknown, options?: RequestOptions): Promise<Answer>
}

/** JSON's null tells no more than an empty answer, in which callers may look for any field. */
const decode = (text: string): unknown => {
  try {
    return JSON.parse(text) ?? ''
  } catch {
    return text
  }
}

interface Outgoing {
  method: string
  headers: Record<string, string>
  body?: FormData | string
}
type Incoming = { status: number; text: string }

type MayGetKeys = (address: string) => boolean

const overFetch = async (address: string, outgoing: Outgoing, mayGetKeys: MayGetKeys): Promise<Incoming> => {
  const answer = await fetchWithKeys(address, outgoing, mayGetKeys)
  return { status: answer.status, text: await answer.text() }
}

/** Only this older interface reports how much of an upload has left. It follows every redirect. */
const withProgress = (address: string, { method, headers, body }: Outgoing, report: (p: UploadProgress) => void) =>
  new Promise<Incoming>((resolve, reject) => {
    failWithoutSession()
    const request = new XMLHttpRequest()
    request.open(method, address)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.upload.onprogress = ({ loaded, total }) => report({ loaded, total })
    request.onload = () => resolve({ status: request.status, text: request.responseText })
    request.onerror = () => reject(new Error('Network Error'))
    request.send(body)
  })

/** Sends JSON or forms and resolves with the decoded answer, or rejects with an `HttpError`. */
export function createHttpClient(options: {
  baseAddress: string
  /** Go out with every request; the session keys among them only to addresses that may have them. */
  headers: Record<string, string>
  mayGetKeys: MayGetKeys
}): HttpClient {
  const request: HttpClient['request'] = async (method, path, body, { headers, onUploadProgress } = {}) => {
    const address = isAbsolute(path) ? path : options.baseAddress + path
    const isForm = body instanceof FormData
    const outgoing: Outgoing = {
      method,
      headers: {
        ...(options.mayGetKeys(address) ? options.headers : withoutKeys(options.headers)),
        // The browser names a form's type itself, with the boundary between its parts.
        ...(body !== undefined && !isForm && { 'Content-Type': 'application/json' }),
        ...headers,
      },
      body: isForm ? body : body === undefined ? undefined : JSON.stringify(body),
    }
    const { status, text } = await (onUploadProgress
      ? withProgress(address, outgoing, onUploadProgress)
      : overFetch(address, outgoing, options.mayGetKeys)
    ).catch((error: unknown) => {
      if (error instanceof HttpError) throw error
      throw new HttpError(error instanceof Error ? error.message : 'Network Error')
    })
    if (status === 401 && isForm) await findOutWhetherSessionHolds() // a file may travel for longer than the session lasts
    const data = decode(text)
    if (status < 200 || status > 299) throw new HttpError(`Request failed with status code ${status}`, status, data)
    return data as never
  }
  return {
    request,
    get: (address, requestOptions) => request('GET', address, undefined, requestOptions),
    post: (address, body, requestOptions) => request('POST', address, body, requestOptions),
    put: (address, body, requestOptions) => request('PUT', address, body, requestOptions),
    delete: (address, body, requestOptions) => request('DELETE', address, body, requestOptions),
  }
}
