import { useMeeting } from './ZoomContext'

/** Who is in front: whoever speaks or shows something, else this member. An id of the participants. */
export const useActiveUser = () => useMeeting((meeting) => meeting.getActiveParticipant() ?? meeting.getSelf()?.id)
