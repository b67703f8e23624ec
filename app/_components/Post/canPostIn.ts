import type { RoomDetails } from '~/graphql/hooks/rooms/query/useRoom'

/** Each of these settings lets every member of the room post. */
const ROOM_SETTINGS_ALLOWED_TO_POST = ['posting', 'posting_commenting', 'wiki']
const conversations = ['directMessage', 'chat']

type Room = Pick<Partial<RoomDetails>, 'type' | 'admins' | 'isMember' | 'typeSpecificProps'>

/** Whether the member may post in the room; not in conversations, which have messages. */
export function canPostIn({ type, admins, isMember, typeSpecificProps }: Room, userId?: number) {
  if (conversations.includes(type ?? '')) return false
  if (admins?.some(({ id }) => id === userId)) return true
  if (!isMember) return false
  const settings: { key?: string }[] = typeSpecificProps?.settings ?? []
  return settings.some(({ key }) => ROOM_SETTINGS_ALLOWED_TO_POST.includes(key ?? ''))
}
