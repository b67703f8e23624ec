import { useEffect } from 'react'
import { useUsersByIds } from '~/graphql/hooks/user/query/useUsersByIds'
import type { Participant } from './meeting/Meeting'
import { readParticipantName } from './readParticipantName'
import { VideoContainer } from './VideoContainer'

interface ParticipantVideoProps {
  participant: Participant
  active: boolean
}

/** A participant in the gallery, with the picture of their profile. */
export function ParticipantVideo({ participant, active }: ParticipantVideoProps) {
  const { userId } = readParticipantName(participant.name)
  const { data, getUsers } = useUsersByIds()
  useEffect(() => {
    // without an answer the tile shows the initials
    if (userId) getUsers({ userIds: userId }).catch(() => {})
  }, [userId, getUsers])
  const avatarSrc = data?.[0]?.typeSpecificProps?.avatarSrc
  return <VideoContainer participant={participant} avatarSrc={avatarSrc} isHost={participant.isHost} active={active} />
}
