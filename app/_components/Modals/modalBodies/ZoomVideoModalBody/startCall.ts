import { withTimeout } from 'es-toolkit/promise'
import type { Admission, Meeting } from './meeting/Meeting'
import { readParticipantName } from './readParticipantName'

/** In ms, for all that comes before the call shows, a question to the member included. */
const JOIN_LIMIT = 60_000

interface CallTerms {
  roomId: number
  loadMeeting: () => Promise<Meeting>
  getAdmission: () => Promise<Admission>
  /** False when the member wants to stay on another device instead. */
  mayStay: (meeting: Meeting) => Promise<boolean>
  onJoined: (meeting: Meeting) => void
  onJoinFailure: (error: unknown) => void
  onMicrophoneFailure: () => void
  /** The meeting has closed for this member. */
  onClosed: () => void
  /** Both tell the others. Every start is followed by one end, for this member or for everybody. */
  reportStart: () => void
  reportEnd: (isForAll: boolean) => void
  /** Once, whichever way leads out. */
  onLeft: () => void
}

interface WayOut {
  endForAll?: boolean
  /** The member is still in this call, but not by this meeting. */
  goesOn?: boolean
}

export interface StartedCall {
  roomId: number
  leave: (way?: WayOut) => void
}

/** The page's call: the service carries one at a time. */
let current: StartedCall | undefined

const memberOf = ({ name }: { name: string }) => readParticipantName(name).userId

/** The member's participants from other devices. */
export function findOthersOfSelf(meeting: Meeting) {
  const self = meeting.getSelf()
  return self
    ? meeting.getParticipants().filter((each) => each.id !== self.id && memberOf(each) === memberOf(self))
    : []
}

/** Whether anybody else is there. */
export function hasCompany(meeting: Meeting) {
  const self = meeting.getSelf()
  return !!self && meeting.getParticipants().some((each) => memberOf(each) !== memberOf(self))
}

/**
 * Brings a member into a room's call, out of another one if need be. Whatever is under way when they leave, nothing of them
 * stays in the meeting.
 */
export function startCall({ roomId, ...terms }: CallTerms): StartedCall {
  let meeting: Meeting | undefined
  let hasLeft = false

  function leave({ endForAll = false, goesOn }: WayOut = {}) {
    if (hasLeft) return
    hasLeft = true
    if (current === call) current = undefined
    const isStillThere = goesOn ?? (!endForAll && !!meeting && findOthersOfSelf(meeting).length > 0)
    meeting?.leave(endForAll).catch(console.error)
    if (!isStillThere) terms.reportEnd(endForAll)
    terms.onLeft()
  }

  async function enter() {
    const [loaded, admission] = await Promise.all([terms.loadMeeting(), terms.getAdmission()])
    if (hasLeft) return
    meeting = loaded
    meeting.onClosed((isOver) => {
      if (hasLeft) return
      terms.onClosed()
      leave(isOver ? { goesOn: false } : {})
    })
    await meeting.join(admission)
    if (hasLeft) return
    const isStaying = await terms.mayStay(meeting)
    if (hasLeft) return
    if (!isStaying) return leave()
    terms.onJoined(meeting)
    // The member may take a while to allow the microphone, and already sees the others.
    meeting.startAudio().catch((error) => {
      if (hasLeft) return
      console.error(error)
      terms.onMicrophoneFailure()
    })
  }

  const call = { roomId, leave }
  const goesOn = current?.roomId === roomId
  current?.leave(goesOn ? { goesOn } : {})
  current = call
  if (!goesOn) terms.reportStart()
  withTimeout(enter, JOIN_LIMIT).catch((error) => {
    if (hasLeft) return
    console.error(error)
    terms.onJoinFailure(error)
    leave()
  })
  return call
}
