import type { ApolloCache } from '@apollo/client'
import { difference } from 'es-toolkit/array'
import { withoutRecord } from '~/graphql/polyfill/settleInList'

const refOf = (cache: ApolloCache, groupId: number) => cache.identify({ __typename: 'Group', id: groupId })

/** After the server has deleted it: no list shows the group any more, whether or not that can be read again. */
export function dropGroup(cache: ApolloCache, groupId: number) {
  const withoutGroup = withoutRecord('groups', refOf(cache, groupId))
  cache.modify({ fields: { getGroups: withoutGroup, getGroupsByRoomId: withoutGroup } })
}

interface Links {
  groupIds: number[]
  roomIds: number[]
  /** Else the groups are among the members of the rooms, also where they have owned them. */
  roomOwners: boolean
}

/** After the server has linked them: its answer doesn't hold the groups. */
export function showOwnership(cache: ApolloCache, { groupIds, roomIds, roomOwners }: Links) {
  const change = (held: unknown) => [...difference((held ?? []) as number[], roomIds), ...(roomOwners ? roomIds : [])]
  for (const groupId of groupIds) cache.modify({ id: refOf(cache, groupId), fields: { ownerRooms: change } })
}
