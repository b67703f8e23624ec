import { GraphQLError } from 'graphql'
import type { TenantContext } from '../../context.ts'
import { type Chat, isChat } from '../../data/chats.ts'
import type { Data } from '../../data/data.ts'
import type { Room } from '../../data/rooms.ts'
import { isAdministrator } from '../accountRights.ts'

/** Public rooms are open to everybody, private ones to their members, and chats to nobody else. */
export const maySeeRoom = (data: Data, room: Room, userId: number) =>
  !room.isPrivate || room.memberIds.includes(userId) || (!isChat(room) && isAdministrator(data, userId))

/** A room or a chat. */
export const roomOf = ({ rooms, chats }: Data, roomId: number): Room | undefined =>
  [...rooms, ...chats].find(({ id }) => id === roomId)

export const nextRoomId = ({ rooms, chats }: Data) => Math.max(...[...rooms, ...chats].map(({ id }) => id)) + 1

/** A conversation with one other member bears their name. */
export const chatNameFor = ({ members }: Data, { name, memberIds }: Chat, userId: number) =>
  name || (members.find(({ id }) => id !== userId && memberIds.includes(id))?.displayName ?? '')

export const mayChangeRoom = (data: Data, { ownerIds }: Room, userId: number) =>
  ownerIds.includes(userId) || isAdministrator(data, userId)

/** Its members without those who have left the organisation. */
export const presentIn = ({ members }: Data, { memberIds }: Room) =>
  members.filter(({ id, disabled }) => !disabled && memberIds.includes(id))

export function findRoom(data: Data, roomId: number, userId: number) {
  const room = roomOf(data, roomId)
  if (!room || !maySeeRoom(data, room, userId)) throw new GraphQLError('There is no such room')
  return room
}

/** The room, for those who may know what its members write and do: they themselves, and whoever may change it. */
export function findRoomInside(data: Data, roomId: number, userId: number) {
  const room = findRoom(data, roomId, userId)
  if (!room.memberIds.includes(userId) && !mayChangeRoom(data, room, userId))
    throw new GraphQLError('Only members of this room can see this')
  return room
}

/** The chat, for its members. Clients know the refusal by its words, which are the same in all languages. */
export function findChat(data: Data, roomId: number, userId: number) {
  const chat = data.chats.find(({ id }) => id === roomId)
  if (!chat?.memberIds.includes(userId)) throw new GraphQLError('Room Not found or unauthorized')
  return chat
}

/** The room, for those who may change it. */
export function findOwnRoom(data: Data, roomId: number, userId: number) {
  const room = findRoom(data, roomId, userId)
  if (!mayChangeRoom(data, room, userId)) throw new GraphQLError('Only owners of this room can change it')
  return room
}

/** Has clients load a member's menu anew, or that of everybody: user 0. */
export const tellMenu = ({ data, events }: TenantContext, userId = 0) =>
  events.publish('menuUpdates', { appId: data.appSettings.vapp_id, userId })

/** Has clients load the menus anew that may list the room. Chats are listed for their members alone. */
export function tellMenusWith(tenant: TenantContext, room: Room, memberIds = room.memberIds) {
  for (const userId of isChat(room) ? memberIds : [0]) tellMenu(tenant, userId)
}

/** Has clients load the room's members anew. */
export const tellMembers = ({ data, events }: TenantContext, roomId: number) =>
  events.publish('userListUpdated', { appId: data.appSettings.vapp_id, roomId }, true)
