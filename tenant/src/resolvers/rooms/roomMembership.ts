import { difference, intersection, union, uniq, without } from 'es-toolkit'
import type { Data } from '../../data/data.ts'
import { type Room, settingsOf } from '../../data/rooms.ts'
import { memberCalled } from '../members/memberCalled.ts'

/** What pickers hand over: `user-5`, `group-2`, or `unknown-` with the text that somebody typed. */
export type Entity = { id: string }
export type Invited = { owners?: Entity[]; members?: Entity[] }

const groupsIn = (entities: Entity[]) =>
  entities.filter(({ id }) => id.startsWith('group-')).map(({ id }) => Number(id.slice('group-'.length)))

/** Those who are named themselves, not by a group. */
function membersIn(data: Data, entities: Entity[]) {
  const named = entities.map(({ id }) => {
    const [kind, ...key] = id.split('-')
    if (kind === 'user') return Number(key[0])
    return kind === 'unknown' ? memberCalled(data, key.join('-'))?.id : undefined
  })
  return data.members.filter(({ id }) => named.includes(id)).map(({ id }) => id)
}

const membersOfGroups = ({ members }: Data, wanted: number[] = []) =>
  members.filter(({ groupIds }) => groupIds.some((id) => wanted.includes(id))).map(({ id }) => id)

/** Shows the room's posts in the home feeds of these members, or not. */
export function setInHomefeed(data: Data, { id: roomId }: Room, userIds: number[], isShown: boolean) {
  for (const member of data.members.filter(({ id }) => userIds.includes(id)))
    member.homefeedRoomIds = [...without(member.homefeedRoomIds, roomId), ...(isShown ? [roomId] : [])]
}

/** Whoever is subscribed to a room is so to all of its folders. */
export function setSubscribed(room: Room, userIds: number[], isSubscribed: boolean) {
  for (const each of [room, ...room.folders])
    each.subscriberIds = [...difference(each.subscriberIds, userIds), ...(isSubscribed ? userIds : [])]
}

/** Whoever has each of its folders has the room. */
export function followFolders(room: Room) {
  const [first, ...others] = room.folders.map(({ subscriberIds }) => subscriberIds)
  if (first) room.subscriberIds = others.reduce(intersection, first)
}

type Links = Pick<Room, 'groupIds' | 'ownerGroupIds'>

/** Whoever does can't leave the room: the group would bring them back. */
export const belongsByGroup = (data: Data, { groupIds = [], ownerGroupIds = [] }: Links, userId: number) =>
  membersOfGroups(data, [...groupIds, ...ownerGroupIds]).includes(userId)

export function unlinkGroups(room: Links, groupIds: number[]) {
  room.groupIds = difference(room.groupIds ?? [], groupIds)
  room.ownerGroupIds = difference(room.ownerGroupIds ?? [], groupIds)
}
/** The members of the groups belong to the room, or own it, as long as they are in them. */
export function linkGroups(room: Links, groupIds: number[], isOwner = false) {
  unlinkGroups(room, groupIds)
  room[isOwner ? 'ownerGroupIds' : 'groupIds']?.push(...groupIds)
}

/** They stay members, or owners, when their group goes. */
function keepWithoutGroup({ byGroup }: Room, as: 'memberIds' | 'ownerIds', userIds: number[]) {
  if (byGroup) byGroup[as] = difference(byGroup[as], userIds)
}

export function addMembers(data: Data, room: Room, userIds: number[]) {
  const newIds = difference(userIds, room.memberIds)
  const { hidePostsFromHomefeed, subscribeAllMembers } = settingsOf(room)
  room.memberIds = [...room.memberIds, ...newIds]
  keepWithoutGroup(room, 'memberIds', userIds)
  setInHomefeed(data, room, newIds, !hidePostsFromHomefeed)
  if (subscribeAllMembers) setSubscribed(room, newIds, true)
}

/** Makes members owners, or no longer. */
export function setOwners(room: Room, userIds: number[], isOwner: boolean) {
  room.ownerIds = isOwner ? union(room.ownerIds, userIds) : difference(room.ownerIds, userIds)
  keepWithoutGroup(room, 'ownerIds', userIds)
}

/**
 * Brings in whom the linked groups name, and takes out whom they no longer do, unless they belong to the room by
 * another way. Says whether anything has changed.
 */
export function followGroups(data: Data, room: Room) {
  if (!room.groupIds && !room.ownerGroupIds) return false
  const ownerIds = membersOfGroups(data, room.ownerGroupIds)
  const memberIds = union(ownerIds, membersOfGroups(data, room.groupIds))
  const held = room.byGroup ?? { ownerIds: [], memberIds: [] }
  const promoted = difference(ownerIds, room.ownerIds)
  const joined = difference(memberIds, room.memberIds)
  const demoted = difference(held.ownerIds, ownerIds)
  const left = difference(held.memberIds, memberIds)

  setOwners(room, demoted, false)
  addMembers(data, room, joined)
  setOwners(room, promoted, true)
  for (const id of difference(left, room.ownerIds)) removeMember(data, room, id)
  room.byGroup = {
    ownerIds: [...intersection(held.ownerIds, ownerIds), ...promoted],
    memberIds: [...intersection(held.memberIds, memberIds), ...joined],
  }
  return [promoted, joined, demoted, left].some(({ length }) => length > 0)
}

export function invite(data: Data, room: Room, { owners = [], members = [] }: Invited) {
  const ownerIds = membersIn(data, owners)
  addMembers(data, room, uniq([...ownerIds, ...membersIn(data, members)]))
  setOwners(room, ownerIds, true)
  linkGroups(room, groupsIn(owners), true)
  linkGroups(room, difference(groupsIn(members), room.ownerGroupIds ?? []))
  followGroups(data, room)
}

export function removeMember(data: Data, room: Room, userId: number) {
  room.memberIds = without(room.memberIds, userId)
  room.ownerIds = without(room.ownerIds, userId)
  setInHomefeed(data, room, [userId], false)
  setSubscribed(room, [userId], false)
}
