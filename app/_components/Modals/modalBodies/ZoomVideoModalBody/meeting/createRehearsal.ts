/*
 * Carries a meeting over one WebSocket to the sample tenant, which sends the state as JSON, while
 * camera and microphone stay local streams. `join` opens the socket, and what arrives there goes
 * into the shared meeting state that the readers answer from. Requests such as removing somebody
 * or ending the meeting go back the same way. `hasLeft` is final: after `leave` the object can't
 * join again, and a stream granted late is stopped at once.
 */
import { answerTogether } from 'kits/react-tools/answerTogether'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { createMeetingState } from './createMeetingState'
import type { Admission, Meeting } from './Meeting'

/** As the sample tenant closes the sockets of a meeting that has ended. */
const ENDED = 4000

const fill = { width: '100%', height: '100%', objectFit: 'cover' }
const stop = (stream?: MediaStream) => {
  for (const track of stream?.getTracks() ?? []) track.stop()
}

/**
 * A meeting whose participants the sample tenant knows, for where the service can't be reached. Microphone and camera are
 * this browser's own, but nobody else hears or sees them: others' cameras show a colour.
 */
export function createRehearsal(): Meeting {
  const { get, set, close, readers } = createMeetingState()
  const streams: { audio?: MediaStream; video?: MediaStream } = {}
  // One element serves this client's camera throughout; `open` only exchanges the stream in it.
  const picture = Object.assign(document.createElement('video'), { autoplay: true, muted: true, playsInline: true })
  Object.assign(picture.style, fill)
  let socket: WebSocket | undefined
  let isIn = false
  let hasLeft = false

  const send = (message: object) => socket?.send(JSON.stringify(message))
  const open = async (kind: 'audio' | 'video', deviceId?: string) => {
    const stream = await navigator.mediaDevices.getUserMedia({ [kind]: deviceId ? { deviceId } : true })
    // The member may leave while the browser still asks for permission. Without this the device
    // would stay on, with nobody left to stop it.
    if (hasLeft) {
      stop(stream)
      throw new Error('The meeting was left meanwhile')
    }
    // The old stream ends only once the new one is there, so a refused device leaves the current
    // one running.
    stop(streams[kind])
    streams[kind] = stream
    picture.srcObject = streams.video ?? null
  }
  const setMicrophone = (isOn: boolean) => {
    // A disabled track sends silence but keeps the device, so unmuting needs no new permission.
    for (const track of streams.audio?.getTracks() ?? []) track.enabled = isOn
    set({ audio: isOn ? 'on' : 'muted' })
  }

  const join = ({ signature, participantName }: Admission) =>
    new Promise<void>((resolve, reject) => {
      // Thrown inside the promise's executor, this rejects the join.
      if (hasLeft) throw new Error('The meeting was left before')
      // Only the leading 'http' is replaced, so https becomes wss.
      const address = `${getMainDomain().replace(/^http/, 'ws')}/meetings`
      socket = new WebSocket(`${address}?${new URLSearchParams({ signature, name: participantName })}`)
      socket.onmessage = ({ data }) => {
        // The first message is the admission. Its state is set before the promise resolves, so
        // whoever awaited `join` can read it; for later messages `resolve` does nothing.
        isIn = true
        set(JSON.parse(data))
        resolve()
      }
      // Closing before any message fails the join, and closing after the member's own `leave` is
      // no news. Otherwise listeners hear whether the code was that of an ended meeting.
      socket.onclose = ({ code }) => {
        if (!isIn) reject(new Error('The sample tenant refuses this member'))
        else if (!hasLeft) close(code === ENDED)
      }
    })

  return {
    ...readers,
    join,
    async leave(endForAll) {
      if (hasLeft) return
      // Set before the socket closes, or `onclose` would report the member's own leaving. The
      // request to end must also precede the closing.
      hasLeft = true
      stop(streams.audio)
      stop(streams.video)
      if (endForAll) send({ end: true })
      socket?.close()
    },
    remove: async (id) => send({ remove: id }),
    startAudio: answerTogether(async () => {
      await open('audio')
      setMicrophone(true)
    }),
    mute: async () => setMicrophone(false),
    unmute: async () => setMicrophone(true),
    async startVideo() {
      await open('video')
      // The own `isVideoOn` isn't set here; it changes only with a message from the tenant.
      send({ isVideoOn: true })
    },
    async stopVideo() {
      stop(streams.video)
      send({ isVideoOn: false })
    },
    async attachVideo(id) {
      if (id === get().selfId) return picture
      const color = document.createElement('div')
      // The id fixes the hue, so a participant keeps their colour: 3 gives 201, and 6 gives 402 %
      // 360 = 42.
      Object.assign(color.style, fill, { background: `hsl(${(id * 67) % 360} 45% 45%)` })
      return color
    },
    detachVideo: async () => {},
    getDevices: () => navigator.mediaDevices.enumerateDevices(),
    async switchDevice(kind, deviceId) {
      if (kind === 'videoinput') return open('video', deviceId)
      if (kind === 'audiooutput') return // there is nothing to hear
      await open('audio', deviceId)
      // The new stream's tracks start enabled, so a muted member would be heard as on without
      // this.
      setMicrophone(get().audio === 'on')
    },
  }
}
