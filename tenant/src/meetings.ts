/*
 * Keeps track of who is in which meeting and tells everybody there about each change. A caller
 * first gets a signature for a meeting; a websocket that brings it joins, and one with an unknown
 * signature is closed. Everything lives in memory, and the order of joining decides who is host.
 */
import { randomUUID } from 'node:crypto'
import type { Server } from 'node:http'
import { type WebSocket, WebSocketServer } from 'ws'

const PATH = '/meetings'
/**
 * Codes from 4000 on are left to applications by the WebSocket standard.
 */
const ENDED = 4000
const REMOVED = 4001
const REFUSED = 4003

interface Presence {
  id: number
  name: string
  isVideoOn: boolean
  socket: WebSocket
}

type Message = { isVideoOn: boolean } | { remove: number } | { end: true }

/** In place of the service that carries video calls: knows who is in a meeting, but carries neither sound nor pictures. */
export function createMeetings() {
  const server = new WebSocketServer({ noServer: true })
  /** The meetings by the signatures that open them. */
  const signed = new Map<string, string>()
  const meetings = new Map<string, Presence[]>()
  // Counts over all meetings, so an id is never given twice.
  let count = 0

  const presencesOf = (meeting: string) => meetings.get(meeting) ?? []
  /** The first is the host, and all others may remove participants. */
  function tell(meeting: string) {
    const all = presencesOf(meeting)
    // Being host depends on the place alone: when the first leaves, the next one becomes host.
    // Sockets are taken out, as they can't be sent.
    const participants = all.map(({ socket: _, ...shown }, at) => ({ ...shown, isHost: !at, isManager: at > 0 }))
    for (const { id, socket } of all) socket.send(JSON.stringify({ selfId: id, participants }))
  }

  server.on('connection', (socket, { url = '' }) => {
    const { searchParams } = new URL(url, 'http://localhost')
    const meeting = signed.get(searchParams.get('signature') ?? '')
    if (!meeting) return socket.close(REFUSED)
    const self: Presence = { id: ++count, name: searchParams.get('name') ?? '', isVideoOn: false, socket }
    meetings.set(meeting, [...presencesOf(meeting), self])
    tell(meeting)

    socket.on('message', (data) => {
      const message: Message = JSON.parse(String(data))
      // An id that is not in this meeting is ignored, and so is an end from anybody but the host.
      if ('remove' in message)
        presencesOf(meeting)
          .find(({ id }) => id === message.remove)
          ?.socket.close(REMOVED)
      else if (!('end' in message)) self.isVideoOn = message.isVideoOn
      else if (presencesOf(meeting)[0] === self) for (const each of presencesOf(meeting)) each.socket.close(ENDED)
      tell(meeting)
    })
    // Also runs for those who were removed, so leaving is handled in one place.
    socket.on('close', () => {
      meetings.set(
        meeting,
        presencesOf(meeting).filter((each) => each !== self),
      )
      tell(meeting)
    })
  })

  return {
    sign(meeting: string) {
      const signature = randomUUID()
      // A signature can be used repeatedly; nothing takes it away.
      signed.set(signature, meeting)
      return signature
    },
    /** The names of who is in a meeting, the host first. */
    namesIn: (meeting: string) => presencesOf(meeting).map(({ name }) => name),
    attach(http: Server) {
      // Upgrades for other paths are left to the server's other listeners.
      http.on('upgrade', (req, socket, head) => {
        if (req.url?.split('?')[0] === PATH)
          server.handleUpgrade(req, socket, head, (ws) => server.emit('connection', ws, req))
      })
    },
    stop() {
      // Drops connections at once, without waiting for a closing handshake.
      for (const socket of server.clients) socket.terminate()
    },
  }
}
