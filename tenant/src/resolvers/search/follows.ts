/*
 * Shows what a member follows and begins or ends a subscription, whatever its kind. The changes
 * themselves are left to the resolvers for rooms, members and saved searches; two tables map each
 * kind to the right one. Both paths check the account first, and a change ends by reading the
 * follows again for the answer.
 */
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { checkAccount } from '../accountRights.ts'
import { memberChanges } from '../members/memberChanges.ts'
import { maySeeRoom } from '../rooms/roomAccess.ts'
import { roomFor } from '../rooms/roomFor.ts'
import { roomMembers } from '../rooms/roomMembers.ts'
import { savedSearches } from './savedSearches.ts'

type Kind = 'rooms' | 'folders' | 'members' | 'savedSearches'
interface Follow {
  input: { userId: number; type?: Kind; subscription?: number; subscriptionId?: number }
}
/**
 * Partial because a kind may lack an entry: `begin` has none for `savedSearches`, so adding one
 * ends in the error that `change` throws.
 */
type Changes = Partial<Record<Kind, (id: number, follower: Caller) => unknown>>

/** What members follow, all in one place, for those who may change it. */
export const follows = (tenant: TenantContext) => {
  const { data } = tenant
  const ofRooms = roomMembers(tenant)
  const ofMembers = memberChanges(tenant)
  const ofSearches = savedSearches(tenant)

  /** Searches are followed by what is searched for (`subscribeToSearch`). */
  const begin: Changes = {
    rooms: (roomId, follower) => ofRooms.subscribeToRoom({ roomId }, follower),
    folders: (folderId, follower) => ofRooms.subscribeToFolder({ folderId }, follower),
    members: (userId, follower) => ofMembers.subscribeToUser({ userId }, follower),
  }
  const end: Changes = {
    rooms: (roomId, follower) => ofRooms.unsubscribeFromRoom({ roomId }, follower),
    folders: (folderId, follower) => ofRooms.unsubscribeFromFolder({ folderId }, follower),
    members: (userId, follower) => ofMembers.unsubscribeFromUser({ userId }, follower),
    savedSearches: (id, follower) => ofSearches.unsubscribeFromSearch({ input: { id } }, follower),
  }

  function followsOf({ input: { userId, type } }: Follow, caller: Caller) {
    checkAccount(data, caller.userId, userId)
    // No type means every kind. Rooms and folders share a list, since followed folders are shown
    // inside their room.
    const isWanted = (...kinds: Kind[]) => !type || kinds.includes(type)
    const hasFollowed = ({ subscriberIds }: { subscriberIds: number[] }) => subscriberIds.includes(userId)
    // A room is listed once, whether the member follows it or just one of its folders; in the
    // latter case the folder says `subscribed`. Visibility is judged for the caller, but `roomFor`
    // later describes the room as the followed account has it.
    const rooms = data.rooms
      .filter((room) => [room, ...room.folders].some(hasFollowed))
      .filter((room) => maySeeRoom(data, room, caller.userId))
    const members = data.members.filter(({ followerIds }) => followerIds.includes(userId))
    return {
      id: userId,
      hashtags: [],
      rooms: isWanted('rooms', 'folders') ? rooms.map((room) => roomFor(data, room, userId)) : [],
      users: isWanted('members') ? members : [],
      savedSearches: isWanted('savedSearches') ? ofSearches.getSavedSearches(undefined, { userId }) : [],
    }
  }
  const change = (changes: Changes) => (follow: Follow, caller: Caller) => {
    const { userId, type, subscription, subscriptionId } = follow.input
    // Has to come before `apply`, which passes the account on as if it were the caller: the
    // resolvers behind it no longer know who really asked.
    checkAccount(data, caller.userId, userId)
    const apply = type && changes[type]
    if (!apply) throw new GraphQLError('There is nothing of this kind to follow')
    // The id may come under either name, and `subscription` wins if both are given.
    apply((subscription ?? subscriptionId)!, { userId })
    // Passes no type, so the answer lists the follows of every kind and not just the changed one.
    return followsOf({ input: { userId } }, caller)
  }
  return { getSubscriptions: followsOf, addSubscription: change(begin), removeSubscription: change(end) }
}
