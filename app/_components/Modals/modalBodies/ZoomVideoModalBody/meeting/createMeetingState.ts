import { createStore } from 'kits/react-tools/createStore'
import type { AudioState, Meeting, Participant } from './Meeting'

interface MeetingState {
  selfId?: number
  participants: readonly Participant[]
  activeId?: number
  audio: AudioState
}

/** What a meeting is known to be at the moment. Whatever carries it only reports changes. */
export function createMeetingState(start: Partial<MeetingState> = {}) {
  const { get, set, subscribe } = createStore<MeetingState>({ participants: [], audio: 'none', ...start })
  const readers = {
    getSelf: () => get().participants.find(({ id }) => id === get().selfId),
    getParticipants: () => get().participants,
    getActiveParticipant: () => get().activeId,
    getAudio: () => get().audio,
    onChange: subscribe,
  } satisfies Partial<Meeting>
  return { get, set, readers }
}
