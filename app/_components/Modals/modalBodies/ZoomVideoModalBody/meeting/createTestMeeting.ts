/*
 * Plays a meeting from one state held in memory, without a device or a connection. The methods of
 * `meeting` write to that state through `set`, and the spread `readers` are its reading side. A
 * test gets `change` and `changeParticipant` for the same state, so it can act for the other
 * people while the code under test acts for this client.
 */
import { createMeetingState } from './createMeetingState'
import type { Meeting, Participant } from './Meeting'

const nobody = { isHost: false, isManager: false, isVideoOn: false }

/**
 * A meeting without devices or network, for tests. The first participant is this client, and has joined already. `change`
 * does what the others and the service would; a refusal is a spy: `vi.spyOn(meeting, 'unmute').mockRejectedValueOnce(…)`.
 */
export function createTestMeeting(participants: (Pick<Participant, 'name'> & Partial<Participant>)[]) {
  // Ids count from 1 unless a participant brings one along: two bare names become 1 and 2, and
  // `selfId` then falls back to 1, which is the first of them.
  const { get, set, close, readers } = createMeetingState({
    selfId: participants[0]?.id ?? 1,
    participants: participants.map((participant, index) => ({ id: index + 1, ...nobody, ...participant })),
    audio: 'on',
  })
  // An id that no participant has leaves them as they are. The list and the changed participant
  // are new objects, the others stay the same ones.
  const changeParticipant = (id: number | undefined, change: Partial<Participant>) =>
    set({ participants: get().participants.map((each) => (each.id === id ? { ...each, ...change } : each)) })

  const meeting: Meeting = {
    ...readers,
    join: async () => {},
    leave: async () => {},
    remove: async (id) => set({ participants: get().participants.filter((each) => each.id !== id) }),
    startAudio: async () => set({ audio: 'on' }),
    mute: async () => set({ audio: 'muted' }),
    unmute: async () => set({ audio: 'on' }),
    startVideo: async () => changeParticipant(get().selfId, { isVideoOn: true }),
    stopVideo: async () => changeParticipant(get().selfId, { isVideoOn: false }),
    attachVideo: async (id) => Object.assign(document.createElement('div'), { title: `Camera of ${id}` }),
    detachVideo: async () => {},
    getDevices: async () => [
      { kind: 'audioinput', label: 'Headset', deviceId: 'headset' },
      { kind: 'audiooutput', label: 'Loudspeaker', deviceId: 'loudspeaker' },
      { kind: 'videoinput', label: 'Front camera', deviceId: 'front' },
      { kind: 'videoinput', label: 'Back camera', deviceId: 'back' },
    ],
    switchDevice: async () => {},
  }
  return { meeting, change: set, changeParticipant, close }
}
