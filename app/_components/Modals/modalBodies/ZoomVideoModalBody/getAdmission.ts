import { getRestClient } from '~/_helpers/getRestClient'
import { config } from './config'
import { generateVideoToken } from './generateVideoToken'
import type { Admission } from './meeting/Meeting'

interface Member {
  id: number
  displayName: string | null
}

/** What lets a member into the meeting of a chat, which has the same name for all clients. */
export async function getAdmission(roomId: number, { id, displayName }: Member): Promise<Admission> {
  const participantName = `${displayName ?? ''}:${id}`
  const { signingUrl, sdkKey, sdkSecret, password, sessionKey, role } = config
  if (signingUrl) {
    const signed = await getRestClient().post<Omit<Admission, 'participantName'>>(signingUrl, { roomId })
    return { ...signed, participantName }
  }
  const meetingName = `chat-${roomId}`
  const signature = await generateVideoToken(sdkKey, sdkSecret, meetingName, password, `${id}`, sessionKey, role)
  return { meetingName, signature, participantName, password }
}
