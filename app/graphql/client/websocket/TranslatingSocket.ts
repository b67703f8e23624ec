/** A message of either subprotocol for GraphQL over websockets. */
export interface Message {
  type: string
  id?: string
  // biome-ignore lint/suspicious/noExplicitAny: differs with the type
  payload?: any
}
type GraphQLError = { message?: string; errorType?: string }

/** The older subprotocol's messages, in the words of the newer one. */
function fromOlder(message: Message): Message {
  switch (message.type) {
    case 'data':
      return { ...message, type: 'next' }
    case 'error': {
      const errors: GraphQLError[] = [message.payload?.errors ?? message.payload].flat()
      const payload = errors.map((error) => ({ message: error?.errorType ?? 'Subscription failed', ...error }))
      return { ...message, payload }
    }
    case 'ka':
    case 'start_ack':
      return { type: 'pong' } // a sign of life that asks for nothing
    default:
      return message
  }
}

const RESTARTED = 1012
const REFUSED = 4403

/** A websocket whose caller speaks the newer subprotocol, also where the server knows only the older one. */
export abstract class TranslatingSocket extends WebSocket {
  #isLeaving = false

  constructor(url: string | URL, protocols: string[]) {
    super(url, protocols)
    this.#intercept('message', (event) => {
      if (!this.speaksOlder()) return event
      const message = fromOlder(JSON.parse(event.data))
      if (message.type === 'connection_error') return void this.close(REFUSED, 'Forbidden')
      return { data: JSON.stringify(message) }
    })
    // Whatever reason a server gives for hanging up, it is called again: the caller takes many of the codes as final.
    this.#intercept('close', (event) => (this.#isLeaving ? event : { code: RESTARTED, reason: event.reason }))
  }

  protected abstract speaksOlder(): boolean
  /** The payload that starts an operation in the older subprotocol. */
  protected startPayload(payload: unknown): unknown {
    return payload
  }

  override send(data: string) {
    if (!this.speaksOlder()) return super.send(data)
    const message: Message = JSON.parse(data)
    if (message.type === 'ping' || message.type === 'pong') return
    if (message.type === 'subscribe')
      super.send(JSON.stringify({ ...message, type: 'start', payload: this.startPayload(message.payload) }))
    else super.send(message.type === 'complete' ? JSON.stringify({ ...message, type: 'stop' }) : data)
  }

  override close(code?: number, reason?: string) {
    this.#isLeaving ||= code === 1000
    super.close(code, reason)
  }

  /** The caller's handler gets what `translate` makes of an event, or nothing. */
  #intercept<Type extends 'message' | 'close'>(
    type: Type,
    translate: (event: WebSocketEventMap[Type]) => object | undefined,
  ) {
    let handler: ((event: object) => void) | null = null
    Object.defineProperty(this, `on${type}`, {
      get: () => handler,
      set: (next) => {
        handler = next
      },
    })
    this.addEventListener(type, (event) => {
      const translated = translate(event)
      if (translated) handler?.(translated)
    })
  }
}
