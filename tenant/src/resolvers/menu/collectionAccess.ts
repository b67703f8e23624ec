import { pick } from 'es-toolkit'
import type { Collection } from '../../data/collections.ts'
import type { Data } from '../../data/data.ts'
import { findMember, isAdministrator } from '../accountRights.ts'

/** Whom a collection is for. Without a word on it, it is for nobody. */
function isFor({ config }: Collection, data: Data, userId: number) {
  const { showToAll, usersAllowed = [], groupsAllowed = [], usersBlacklist = [], groupsBlacklist = [] } = config
  if (showToAll) return true
  const { groupIds } = findMember(data, userId)
  const names = (users: number[], groups: number[]) =>
    users.includes(userId) || groups.some((id) => groupIds.includes(id))
  return names(usersAllowed, groupsAllowed) && !names(usersBlacklist, groupsBlacklist)
}

/** What the member finds in menu and search. */
export const collectionsFor = (data: Data, userId: number) =>
  data.collections.filter((each) => isFor(each, data, userId))

/** Administrators open every page, for whomever it is. */
export const mayOpen = (data: Data, collection: Collection, userId: number) =>
  isAdministrator(data, userId) || isFor(collection, data, userId)

/** A collection as a member gets it: whom else it is for is the administrators' business. */
export function collectionFor(data: Data, collection: Collection, userId: number) {
  const { items, ...config } = collection.config
  const members = (ids?: number[]) =>
    data.members.filter(({ id }) => ids?.includes(id)).map((member) => ({ ...member, type: 'user' }))
  const groups = (ids?: number[]) =>
    data.groups
      .filter(({ id }) => ids?.includes(id))
      .map((group) => ({ ...pick(group, ['id', 'name']), type: 'group' }))
  const audience = {
    usersAllowed: members(config.usersAllowed),
    groupsAllowed: groups(config.groupsAllowed),
    usersBlacklist: members(config.usersBlacklist),
    groupsBlacklist: groups(config.groupsBlacklist),
  }
  return {
    ...collection,
    config: {
      ...pick(config, ['showToAll', 'globalHideFolders']),
      ...(isAdministrator(data, userId) && audience),
      items: items.map((item) => ({ ...item, id: item.itemId })),
    },
  }
}
