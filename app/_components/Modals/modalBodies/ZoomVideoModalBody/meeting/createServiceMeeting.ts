import type ZoomVideo from '@zoom/videosdk'
import type { Participant as Presence } from '@zoom/videosdk'
import { withTimeout } from 'es-toolkit/promise'
import { answerTogether } from 'kits/react-tools/answerTogether'
import { getDeviceType, isMobile } from 'kits/session-native/device'
import { createMeetingState } from './createMeetingState'
import type { Admission, AudioState, Meeting, Participant } from './Meeting'

type Client = ReturnType<typeof ZoomVideo.createClient>

/** How long leaving waits, in ms, for a join that may never be answered. */
const PATIENCE = 10_000
/** The SDK's numbers for pictures of 360 and of 720 lines. */
const quality = { small: 2, large: 3 }

/** On phones and tablets the SDK takes a direction for a camera, and none of their many lenses. */
const mobileCameras = [
  { kind: 'videoinput', label: 'Front camera', deviceId: 'user' },
  { kind: 'videoinput', label: 'Back camera', deviceId: 'environment' },
] as const

/** The SDK has one client for the whole page: a meeting waits until the one before has handed it back. */
let clientIsFree = Promise.resolve()

/** By its types the SDK may also resolve with a failure. */
async function succeed<Answer>(step: Promise<Answer>) {
  const answer = await step
  if (answer instanceof Error || (answer && typeof answer === 'object' && 'errorCode' in answer)) throw answer
  return answer as Exclude<Answer, { errorCode: number }>
}

const toParticipant = ({ userId, displayName, isHost, isManager, bVideoOn }: Presence): Participant => ({
  id: userId,
  name: displayName,
  isHost,
  isManager,
  isVideoOn: bVideoOn,
})

const toAudioState = ({ audio, muted, isSpeakerOnly }: Presence): AudioState => {
  if (!audio || isSpeakerOnly) return 'none'
  return muted === false ? 'on' : 'muted'
}

interface Options {
  webEndpoint?: string
  /** Has browsers without shared memory show several cameras, too. */
  enforceMultipleVideos: boolean
}

/** A meeting that the Zoom service carries. */
export function createServiceMeeting(sdk: typeof ZoomVideo, options: Options): Meeting {
  const { set, close, readers } = createMeetingState()
  let client: Client | undefined
  let joining: Promise<void> | undefined
  let leaving: Promise<void> | undefined
  let isIn = false

  /** The client while this member is in the meeting. */
  const joined = () => {
    if (!client || !isIn) throw new Error('This needs a meeting that goes on')
    return client
  }
  const stream = () => joined().getMediaStream()
  const read = () => {
    const self = isIn && client?.getCurrentUserInfo()
    if (!self) return
    set({ selfId: self.userId, participants: client!.getAllUser().map(toParticipant), audio: toAudioState(self) })
  }
  /** Whatever comes of a step, the state is what the service says. */
  const change = async (step: () => Promise<unknown>) => {
    try {
      await succeed(step())
    } finally {
      read()
    }
  }

  function listen(to: Client) {
    for (const event of [
      'user-added',
      'user-removed',
      'user-updated',
      'current-audio-change',
      'video-capturing-change',
    ])
      to.on(event, read)
    let shown: number | undefined
    let speaker: number | undefined
    to.on('video-active-change', ({ state, userId }) => {
      shown = state === 'Active' ? userId : undefined
      set({ activeId: shown ?? speaker })
    })
    to.on('active-speaker', ([first]) => {
      speaker = first?.userId ?? speaker
      set({ activeId: shown ?? speaker })
    })
    to.on('connection-change', ({ state, reason }) => {
      // before, `join` itself fails
      if (!isIn || leaving || !['Closed', 'Fail'].includes(state)) return
      isIn = false
      close(reason === 'ended by host')
    })
  }

  let handBack = () => {}
  const isHandedBack = new Promise<void>((resolve) => {
    handBack = resolve
  })
  const refuseIfLeft = () => {
    if (leaving) throw new Error('The meeting was left before it was joined')
  }
  async function enter({ meetingName, signature, participantName, password }: Admission) {
    const isFree = clientIsFree
    clientIsFree = isFree.then(() => isHandedBack)
    await isFree
    refuseIfLeft()
    client = sdk.createClient()
    listen(client)
    await succeed(client.init('en-US', 'CDN', { ...options, stayAwake: true, leaveOnPageUnload: true }))
    refuseIfLeft()
    await succeed(client.join(meetingName, signature, participantName, password))
    isIn = true
    read()
  }
  async function leave(endForAll: boolean) {
    await withTimeout(async () => joining, PATIENCE).catch(() => {}) // who hasn't joined leaves as well
    try {
      // destroyed any sooner, the client might not tell the others
      if (isIn) await client?.leave(endForAll)
    } finally {
      isIn = false
      if (client) await sdk.destroyClient().finally(handBack)
      else handBack()
    }
  }

  return {
    ...readers,
    join(admission) {
      joining = enter(admission)
      return joining
    },
    leave(endForAll = false) {
      leaving ??= leave(endForAll)
      return leaving
    },
    remove: (id) => change(() => joined().removeUser(id)),

    startAudio: answerTogether(async () => {
      const audio = stream()
      if (joined().getCurrentUserInfo().isSpeakerOnly) await succeed(audio.stopAudio())
      try {
        await change(() => audio.startAudio())
      } catch (refusal) {
        // without a microphone the member can at least hear the others
        await change(() => audio.startAudio({ speakerOnly: true })).catch(() => {})
        throw refusal
      }
    }),
    mute: () => change(() => stream().muteAudio()),
    unmute: () => change(() => stream().unmuteAudio()),
    startVideo: () => change(() => stream().startVideo({ hd: true })),
    stopVideo: () => change(() => stream().stopVideo()),
    async attachVideo(id) {
      const size = getDeviceType() === 'MOBILE' ? quality.small : quality.large
      const player = await succeed(stream().attachVideo(id, size))
      Object.assign(player.style, { width: '100%', height: '100%' })
      return player
    },
    async detachVideo(id) {
      if (isIn) await stream().detachVideo(id)
    },

    async getDevices() {
      const devices = await sdk.getDevices(true)
      return isMobile() ? [...devices.filter(({ kind }) => kind !== 'videoinput'), ...mobileCameras] : devices
    },
    switchDevice(kind, deviceId) {
      const audioOrVideo = stream()
      if (kind === 'audioinput') return change(() => audioOrVideo.switchMicrophone(deviceId))
      if (kind === 'audiooutput') return change(() => audioOrVideo.switchSpeaker(deviceId))
      return change(() => audioOrVideo.switchCamera(deviceId))
    },
  }
}
