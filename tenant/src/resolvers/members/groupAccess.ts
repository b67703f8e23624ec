/*
 * Looks up groups, decides who may read them and builds the record that clients get. Links are
 * stored on the other side, in the rooms, plugins and members, so a group's rooms and counts are
 * gathered anew at each call. The other group resolvers build on these functions, and groupFor is
 * also what tellGroup compares to see whether anything is new.
 */
import { GraphQLError } from 'graphql'
import type { Data } from '../../data/data.ts'
import type { Group } from '../../data/groups.ts'
import type { Plugin } from '../../data/plugins.ts'
import { isAdministrator } from '../accountRights.ts'

/** The plugins that the group is given. */
export const pluginsOf = ({ plugins }: Data, { id: groupId }: Group) =>
  plugins.filter(
    ({ acl, deleted }: Plugin) =>
      !deleted &&
      acl?.security === 'custom' &&
      acl.includeUserGroupIds.some(({ type, id }) => type === 'group' && Number(id) === groupId),
  )

/**
 * A room linked both ways appears once. Either list may be missing, which counts as no link.
 */
export const roomsOf = ({ rooms }: Data, { id }: Group) =>
  rooms.filter(({ groupIds, ownerGroupIds }) => groupIds?.includes(id) || ownerGroupIds?.includes(id))

/** Groups are for administrators, and those of a room for its owners, too. */
export const maySeeGroup = (data: Data, group: Group, userId: number) =>
  isAdministrator(data, userId, 'team') || roomsOf(data, group).some(({ ownerIds }) => ownerIds.includes(userId))

export function findGroup(data: Data, groupId: number) {
  const group = data.groups.find(({ id }) => id === groupId)
  if (!group) throw new GraphQLError('There is no such group')
  return group
}

/** A group that takes members by hand. */
export function findLocalGroup(data: Data, groupId: number) {
  const group = findGroup(data, groupId)
  if (group.isSystemGroup) throw new GraphQLError(`"${group.name}" chooses its members itself`)
  return group
}

/** The group as clients read it. */
export function groupFor(data: Data, group: Group) {
  // These two are taken out of the spread because clients get them in another form: sync without
  // isOUGroup, and rules as a list for groups of that type but null for others.
  const { sync, userAttributes, ...fields } = group
  const rooms = roomsOf(data, group)
  return {
    ...fields,
    appId: data.appSettings.vapp_id,
    rooms: rooms.map(({ id }) => id),
    roomCount: rooms.length,
    ownerRooms: rooms.filter(({ ownerGroupIds }) => ownerGroupIds?.includes(group.id)).map(({ id }) => id),
    memberCount: data.members.filter(({ groupIds }) => groupIds.includes(group.id)).length,
    pluginCount: pluginsOf(data, group).length,
    syncSetting: sync && { syncSettingId: sync.syncSettingId, groupDN: sync.groupDN },
    userAttributes: group.type === 'userAttributes' ? (userAttributes ?? []) : null,
  }
}
