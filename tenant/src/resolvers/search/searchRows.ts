/*
 * Makes the rows of search results from posts, members and rooms. Each row is put together from
 * picked fields and marked with a listItemType, by which a client can tell the kinds apart in a
 * mixed list.
 */
import { pick } from 'es-toolkit/object'
import type { Data } from '../../data/data.ts'
import type { Member } from '../../data/members.ts'
import type { Post } from '../../data/posts.ts'
import type { Room } from '../../data/rooms.ts'
import { emailFor } from '../members/seenMember.ts'
import { postFor } from '../posts/postAccess.ts'

// Results travel as plain JSON: nothing but what is picked here keeps the rest of a record to the server.

const memberOf = (member: Member) => pick(member, ['id', 'displayName', 'avatarSrc'])
/**
 * JSON leaves out undefined values, so a missing icon is sent as null to keep its key in the row.
 */
const roomOf = ({ svgIcon = null, ...room }: Room) => ({ ...pick(room, ['id', 'name', 'iconUrl']), svgIcon })

export function postRow(data: Data, post: Post, userId: number) {
  // postFor gives the post as this reader gets it. The nested records are taken out of rest
  // because each needs a pick of its own, while typeSpecificProps are passed on whole.
  const { content, room, folder, user, typeSpecificProps, ...rest } = postFor(data, post, userId)
  return {
    ...pick(rest, [
      'id',
      'read',
      'bookmarked',
      'featured',
      'archived',
      'totalComments',
      'lastCommentTimestamp',
      'type',
      'isPrivate',
      'createdTimestamp',
    ]),
    content: pick(content, ['id', 'title', 'coverUrl']),
    room: room && roomOf(room),
    folder: folder && pick(folder, ['id', 'name']),
    user: user && memberOf(user),
    typeSpecificProps: { ...typeSpecificProps, listItemType: 'post' },
  }
}

/**
 * The email comes from emailFor and not from pick, because which addresses are shown depends on
 * who asks.
 */
export const memberRow = (data: Data, member: Member, userId: number) => ({
  ...memberOf(member),
  ...pick(member, ['alias', 'external', 'disabled']),
  email: emailFor(member, { data, userId }),
  typeSpecificProps: { listItemType: 'user' },
})

export const roomRow = (room: Room) => ({ ...roomOf(room), typeSpecificProps: { listItemType: 'room' } })
