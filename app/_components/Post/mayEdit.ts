import type { SavedPost } from '~/_components/Post/PostContext/types'
import type { GetMySettingsQuery } from '~/graphql/gql/generated'
import type { RoomDetails } from '~/graphql/hooks/rooms/query/useRoom'
import { AdminLevel } from '~/types/typesIndex'

type Member = NonNullable<GetMySettingsQuery['getMySettings']>

interface Parties {
  member: Pick<Member, 'id' | 'adminLevel' | 'roomsIdsAdminOf'>
  post: { user?: Pick<NonNullable<SavedPost['user']>, 'id'> | null; room?: { id: number } | null }
  /** That of the post, once it is known. */
  room?: Pick<Partial<RoomDetails>, 'typeSpecificProps'>
}

const ADMINISTRATORS: unknown[] = [AdminLevel.super, AdminLevel.app]

/** Authors, administrators and owners of the room edit a post; in a wiki everybody does. */
export function mayEdit({ member, post, room }: Parties) {
  if (post.user?.id === member.id || ADMINISTRATORS.includes(member.adminLevel)) return true
  if (!post.room) return false
  const settings: { key?: string }[] = room?.typeSpecificProps?.settings ?? []
  return !!member.roomsIdsAdminOf?.includes(post.room.id) || settings.some(({ key }) => key === 'wiki')
}
