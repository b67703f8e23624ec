import { generatePath } from 'react-router'
import type { notificationListFieldsFragment } from '~/graphql/gql/generated'
import { routes } from '~/navigation/routes'
import { NotificationKind } from '~/types/typesIndex'

export type ListedNotification = notificationListFieldsFragment

const MESSAGE_LENGTH = 20

/** A chat message has no title: its beginning stands for it. */
export function getTitle({ type, title, message }: Pick<ListedNotification, 'type' | 'title' | 'message'>) {
  if (type !== NotificationKind.chat || !message) return title
  if (message.length < MESSAGE_LENGTH) return message
  const beginning = message.slice(0, MESSAGE_LENGTH).replace(/[\uD800-\uDBFF]$/, '') // half an emoji
  return `${beginning}...`
}

export function getTarget({ id, type, room }: Pick<ListedNotification, 'id' | 'type' | 'room'>) {
  if (type === NotificationKind.chat && room) return generatePath(routes.chatRoom, { roomId: String(room.id) })
  return generatePath(routes.notificationsPost, { postId: String(id) })
}
