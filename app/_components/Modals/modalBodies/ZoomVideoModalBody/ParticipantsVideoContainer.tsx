/*
 * Chooses whose tiles a call shows: on a phone a single participant with a count of all, elsewhere
 * a gallery of everybody with the active one framed.
 */
import { getDeviceType } from 'kits/session-native/device'
import { ParticipantVideo } from './ParticipantVideo'
import { SingleParticipantVideo } from './SingleParticipantVideo'
import { TileGallery } from './TileGallery/TileGallery'
import { useActiveUser } from './useActiveUser'
import { useMeeting } from './ZoomContext'

/** Everybody in the call, or on a phone the one who is in front. */
export function ParticipantsVideoContainer() {
  const participants = useMeeting((meeting) => meeting.getParticipants())
  const selfId = useMeeting((meeting) => meeting.getSelf()?.id)
  const activeId = useActiveUser()

  if (getDeviceType() === 'MOBILE') {
    const others = participants.filter(({ id }) => id !== selfId)
    // With 1 as the member and 2 and 3 as the others, active 3 shows 3, while active 1 shows 2,
    // the first other. A member who is alone sees themselves; an empty list renders nothing.
    const shown = others.find(({ id }) => id === activeId) ?? others[0] ?? participants[0]
    return shown && <SingleParticipantVideo participant={shown} totalParticipants={participants.length} />
  }
  return (
    <TileGallery className="packed-grid" boxAspectRatio={16 / 9}>
      {participants.map((participant) => (
        <ParticipantVideo key={participant.id} participant={participant} active={participant.id === activeId} />
      ))}
    </TileGallery>
  )
}
