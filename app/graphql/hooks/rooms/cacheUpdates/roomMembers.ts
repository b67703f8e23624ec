/*
 * Makes cache updates for a member who leaves a room or whose ownership changes; each takes the
 * change first and the cache later. One function goes over both the searched lists and the room's
 * own `members`, which hold plain objects, while `admins` holds references and is handled apart.
 */
import { type ApolloCache, isReference, type Reference, type StoreObject } from '@apollo/client'
import { parseJSON } from '~/graphql/polyfill/parseJSON'
import { changeRoom } from './changeRoom'

/** As the cache holds it: within each list anew. */
type Member = StoreObject & { id: number }
type Members = Member[] | null

/** The lists of a room's members that the cache holds, one for each search. */
function changeMemberLists(cache: ApolloCache, roomId: number, change: (members: Members) => Members) {
  // Without an `id` this changes the fields of the root query.
  cache.modify({
    fields: {
      getUserList(answer, { storeFieldName }) {
        // The room is known only from the field's stored name, as in
        // `getUserList:{"input":{"id":5}}`: what follows the first colon is parsed.
        const { input } = parseJSON(storeFieldName.slice(storeFieldName.indexOf(':') + 1))
        return input?.id === roomId && answer ? { ...answer, userList: change(answer.userList) } : answer
      },
    },
  })
}

interface MemberChange {
  roomId: number
  userId: number
}

export const withoutMember =
  ({ roomId, userId }: MemberChange) =>
  (cache: ApolloCache) => {
    const remove = (members: Members) => members?.filter(({ id }) => id !== userId) ?? null
    changeMemberLists(cache, roomId, remove)
    changeRoom(cache, roomId, {
      members: remove,
      // A reference has no `id` of its own to compare, so it is read through the cache.
      admins: (admins: Reference[] | null, { readField }) =>
        admins?.filter((admin) => readField('id', admin) !== userId) ?? null,
    })
  }

export const withOwner =
  ({ roomId, userId, isAdmin }: MemberChange & { isAdmin: boolean }) =>
  (cache: ApolloCache) => {
    const mark = (members: Members) =>
      members?.map((member) => (member.id === userId ? { ...member, isRoomAdmin: isAdmin } : member)) ?? null
    changeMemberLists(cache, roomId, mark)
    changeRoom(cache, roomId, {
      members: mark,
      // Taking the user out before adding them keeps a repeated change from listing them twice.
      // Whoever isn't among the cached `members` can't be added, and a null list becomes an array.
      admins(admins: Reference[] | null, { readField, toReference }) {
        const others = (admins ?? []).filter((admin) => readField('id', admin) !== userId)
        const member = readField<Members>('members')?.find(({ id }) => id === userId)
        if (!isAdmin || !member) return others
        const { id, displayName, avatarSrc, alias } = member
        // With `true` the fields are written to the cache too, so the reference has a user to
        // point to.
        const owner = toReference({ __typename: 'User', id, displayName, avatarSrc, alias }, true)
        return isReference(owner) ? [...others, owner] : others
      },
    })
  }
