/*
 * Draws a push message as a notice that leads to the path in its data. Where the path speaks of a
 * chat, sender and avatar stand in for the message's own title.
 */
import { UserAvatar } from 'kits/content/UserAvatar'
import type { PushMessage } from 'kits/session-native/nativeShell'
import { NoticeFrame } from './NoticeFrame'
import type { SnackbarKey } from './queue'
import type { ToastFrameProps } from './ToastFrame'

interface ChatMessageData {
  from_user_name?: string
  from_user_avatar_src?: string
  message?: string
}

export interface PushNotificationToastProps extends Omit<ToastFrameProps, 'id'> {
  data: PushMessage
  id: SnackbarKey
  /** Host of the tenant's pictures. */
  cdnUrl?: string
}

/** A push message that arrives while the client is in front. */
export function PushNotificationToast({ data, id, cdnUrl = '', ...rest }: PushNotificationToastProps) {
  const path = data.additionalData?.content_url ?? ''
  // Matches anywhere in the path, so "/rooms/5/chat" gets the form with a sender.
  if (!path.includes('chat'))
    return <NoticeFrame {...rest} id={id} path={path} title={data.title} text={data.message} />

  const chat = data.additionalData as ChatMessageData
  // The host is put only before a picture that is there, else the address would end in
  // "undefined".
  const user = {
    displayName: chat.from_user_name,
    avatarSrc: chat.from_user_avatar_src && cdnUrl + chat.from_user_avatar_src,
  }
  return (
    <NoticeFrame
      {...rest}
      id={id}
      path={path}
      picture={<UserAvatar user={user} size={30} cdnUrl={cdnUrl} />}
      title={chat.from_user_name}
      text={chat.message ?? data.message}
    />
  )
}
