/*
 * Runs the transports against a made-up websocket under fake time, to see when a silent connection
 * is replaced, when those who wait for a reconnect are called, and what `hearsNews` tells them.
 * Each test subscribes first, moves the clock, and then leaves and closes the transports.
 */
import type { ConnectionAckMessage, Message } from 'graphql-ws'
import { expect, test, vi } from 'vitest'
import { closeTransports, hearsNews, onReconnect, openTransport, reconnectTransports } from './transports'

/**
 * The keys are the types of message that the client sends. `opening` is the exception: its mere
 * presence lets the socket open.
 */
type Answers = Partial<Record<string, Pick<ConnectionAckMessage, 'type' | 'payload'>[]>>

/** A websocket to a server that answers as told, and otherwise says nothing. */
const socketTo = (protocol: string, answers: Answers, opened: () => void) =>
  class {
    /**
     * graphql-ws looks for these four constants on a websocket implementation that it is given,
     * and compares `readyState` with them.
     */
    static readonly CONNECTING = 0
    static readonly OPEN = 1
    static readonly CLOSING = 2
    static readonly CLOSED = 3
    readyState = 0
    readonly protocol = protocol
    onopen?: () => void
    onmessage?: (event: { data: string }) => void
    constructor() {
      opened()
      if (!answers.opening) return
      // Opening waits for a timer because the caller can set `onopen` only after the constructor
      // has returned.
      setTimeout(() => {
        this.readyState = 1
        this.onopen?.()
      })
    }
    send(text: string) {
      const { type }: Message = JSON.parse(text)
      for (const answer of answers[type] ?? [])
        setTimeout(() => this.readyState === 1 && this.onmessage?.({ data: JSON.stringify(answer) }), 50)
    }
    /**
     * No close event follows, as on a dead line, so a replacement has to come about without one.
     */
    close() {
      this.readyState = 3
    }
  }

const ack = (payload?: object) => ({ type: 'connection_ack', payload }) as ConnectionAckMessage
const pong = { type: 'pong' } as never
/**
 * An empty list is truthy, so it passes the check in the constructor without standing for any
 * answer.
 */
const opening: never[] = []

test.each<[string, string, Answers, 'stays' | 'is replaced']>([
  ['that answers pings', 'graphql-transport-ws', { opening, connection_init: [ack()], ping: [pong] }, 'stays'],
  ['that stops answering', 'graphql-transport-ws', { opening, connection_init: [ack()] }, 'is replaced'],
  ['that never opens', '', {}, 'is replaced'],
  ['that opens and says nothing', 'graphql-transport-ws', { opening }, 'is replaced'],
  ['of the older kind', 'graphql-ws', { opening, connection_init: [ack()] }, 'stays'],
  ['of the older kind that was alive once', 'graphql-ws', { opening, connection_init: [ack(), pong] }, 'is replaced'],
  [
    'of AppSync within its time',
    'graphql-ws',
    { opening, connection_init: [ack({ connectionTimeoutMs: 300_000 }), pong] },
    'stays',
  ],
])('a connection to a server %s', async (_, protocol, answers, expected) => {
  vi.useFakeTimers()
  const opened = vi.fn()
  const client = openTransport({ url: 'ws://tenant.example', webSocketImpl: socketTo(protocol, answers, opened) })
  const leave = client.subscribe({ query: 'subscription { news }' }, { next() {}, error() {}, complete() {} })
  // Two minutes are longer than the silence allowed in the cases that are replaced, but well
  // within the 300 seconds that the AppSync case announces in its ack.
  await vi.advanceTimersByTimeAsync(120_000)
  if (expected === 'stays') expect(opened).toHaveBeenCalledOnce()
  else expect(opened.mock.calls.length).toBeGreaterThan(1)
  leave()
  closeTransports()
})

test('what is missed during a long outage is loaded every few minutes', async () => {
  vi.useFakeTimers()
  const loadAnew = vi.fn()
  const stop = onReconnect(loadAnew)
  // Without `opening` no socket ever opens, so the calls counted below come during the outage and
  // not from a connection that is back.
  const client = openTransport({ url: 'ws://tenant.example', webSocketImpl: socketTo('', {}, () => {}) })
  const leave = client.subscribe({ query: 'subscription { news }' }, { next() {}, error() {}, complete() {} })
  await vi.advanceTimersByTimeAsync(11 * 60_000)
  expect(loadAnew).toHaveBeenCalledTimes(2)
  leave()
  closeTransports()
  stop()
})

test('news are back after a gap once those who have missed some know of it', async () => {
  vi.useFakeTimers()
  const heard: boolean[] = []
  // Notes what `hearsNews` says at the very moment of the call, which a check afterwards couldn't
  // tell.
  const stop = onReconnect(() => heard.push(hearsNews()))
  const answers = { opening, connection_init: [ack()], ping: [pong] }
  const client = openTransport({ url: 'ws://tenant.example', webSocketImpl: socketTo('', answers, () => {}) })
  const leave = client.subscribe({ query: 'subscription { news }' }, { next() {}, error() {}, complete() {} })
  await vi.advanceTimersByTimeAsync(1000)
  expect(hearsNews()).toBe(true)
  reconnectTransports()
  await vi.advanceTimersByTimeAsync(60_000)
  // The single `false` in front shows two things: the first connection called nobody, and after
  // the gap the callback ran before news counted as heard again.
  expect([...heard, hearsNews()]).toEqual([false, true])
  leave()
  closeTransports()
  stop()
})
