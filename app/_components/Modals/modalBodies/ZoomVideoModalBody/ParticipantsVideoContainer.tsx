import { useMeeting } from './ZoomContext'

/** Everybody in the call. */
export const ParticipantsVideoContainer = () => (
  <ul>
    {useMeeting((meeting) => meeting.getParticipants()).map(({ id, name }) => (
      <li key={id}>{name}</li>
    ))}
  </ul>
)
