import { GraphQLError } from 'graphql'
import type { TenantContext } from '../context.ts'
import type { Data } from '../data/data.ts'
import type { Room } from '../data/rooms.ts'
import { isAdministrator } from './postRights.ts'

/** Public rooms are open to everybody, private ones to their members. */
export const maySeeRoom = (data: Data, { isPrivate, memberIds }: Room, userId: number) =>
  !isPrivate || memberIds.includes(userId) || isAdministrator(data, userId)

export const mayChangeRoom = (data: Data, { ownerIds }: Room, userId: number) =>
  ownerIds.includes(userId) || isAdministrator(data, userId)

export function findRoom(data: Data, roomId: number, userId: number) {
  const room = data.rooms.find(({ id }) => id === roomId)
  if (!room || !maySeeRoom(data, room, userId)) throw new GraphQLError('There is no such room')
  return room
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

/** Has clients load the room's members anew. */
export const tellMembers = ({ data, events }: TenantContext, roomId: number) =>
  events.publish('userListUpdated', { appId: data.appSettings.vapp_id, roomId }, true)
