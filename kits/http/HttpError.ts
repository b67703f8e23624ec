/** By these a server, or a gateway before it, says "not now", whatever it writes beside them. */
const putOff: (number | undefined)[] = [408, 425, 429, 502, 503, 504]
export const isPutOff = (status?: number) => putOff.includes(status)

/** Sent again, the same would be refused again. */
export const isRefusedBy = (status?: number | null) => !!status && status >= 400 && status < 500 && !isPutOff(status)

/** How gateways say that the server behind them hasn't answered, or not in time: it may still do what it was asked for. */
const ofGateways: (number | undefined)[] = [502, 504]

/** Nobody has answered: neither what was sent nor who sent it is to blame. */
export const isUnanswered = (failure: unknown): failure is HttpError =>
  failure instanceof HttpError && (failure.status === undefined || ofGateways.includes(failure.status))

/** A request that failed. It holds nothing of what was sent: failures are logged and shown. */
export class HttpError extends Error {
  /** The server's status; absent when no answer came. */
  readonly status?: number
  /** The decoded answer. */
  readonly data?: unknown

  constructor(message: string, status?: number, data?: unknown) {
    super(message)
    this.name = 'HttpError'
    this.status = status
    this.data = data
  }
}
