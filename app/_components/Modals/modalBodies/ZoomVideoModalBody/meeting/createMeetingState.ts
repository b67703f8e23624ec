import { createStore } from 'kits/react-tools/createStore'
import { isShallowEqual } from 'kits/react-tools/isShallowEqual'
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
  const closedListeners = new Set<(isOver: boolean) => void>()

  /** Services list everybody anew: who is as before keeps their record, and their tile isn't drawn again. */
  const keepRecords = (participants: readonly Participant[]) =>
    participants.map((next) => get().participants.find((held) => isShallowEqual(held, next)) ?? next)

  const readers = {
    getSelf: () => get().participants.find(({ id }) => id === get().selfId),
    getParticipants: () => get().participants,
    getActiveParticipant: () => get().activeId,
    getAudio: () => get().audio,
    onChange: subscribe,
    onClosed(listener) {
      closedListeners.add(listener)
      return () => closedListeners.delete(listener)
    },
  } satisfies Partial<Meeting>
  return {
    get,
    set({ participants, ...change }: Partial<MeetingState>) {
      const list = participants && keepRecords(participants)
      set({ ...change, ...(list && !isShallowEqual(list, get().participants) && { participants: list }) })
    },
    close(isOver: boolean) {
      for (const listener of [...closedListeners]) listener(isOver)
    },
    readers,
  }
}
