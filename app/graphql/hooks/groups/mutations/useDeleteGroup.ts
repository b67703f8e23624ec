/*
 * Deletes one group through `deleteOnce`, which is given the sending, a lookup that tells whether
 * the group still exists, and the work to do once it is gone. The lookup asks for the record first
 * and turns to the list if that is refused.
 */
import type { ApolloClient } from '@apollo/client'
import { isReadRefused } from '~/graphql/client/failurePhrase'
import { DELETE_GROUP } from '~/graphql/gql/src/groups/mutation/deleteGroup'
import { GET_GROUP } from '~/graphql/gql/src/groups/query/getGroup'
import { GET_GROUPS } from '~/graphql/gql/src/groups/query/getGroups'
import { deleteOnce } from '~/graphql/polyfill/deleteOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readAllPages } from '~/graphql/polyfill/usePagedQuery'
import { dropGroup } from '../cachedGroups'
import { tellGroupChange } from '../groupChanges'

/**
 * Resolves to nothing for a group that is gone. Failures other than a refusal are passed on, as
 * they don't tell whether it exists.
 */
async function findGroup(client: ApolloClient, id: number) {
  try {
    return (await readAnew(client, { query: GET_GROUP, variables: { id } })).data?.getGroup
  } catch (failure) {
    if (!isReadRefused(failure)) throw failure
    // what is gone is refused as what is closed would be: the list tells them apart
    const groups = await readAllPages(client, GET_GROUPS, { input: { searchValue: '' } }, 'groups')
    // Needs the pages complete: a group on an unread page would count as gone.
    return groups.find((group) => group.id === id)
  }
}

interface DeleteGroupOptions {
  groupId: number
  onDeleted?: () => void
}

export function useDeleteGroup({ groupId, onDeleted }: DeleteGroupOptions) {
  const [deleteGroup, state] = useChange((client) =>
    deleteOnce(client, `group ${groupId}`, {
      // Not `sendGroupChange`, as `onGone` tells the lists itself.
      send: () => sendChange(client, DELETE_GROUP, { groupId }),
      find: () => findGroup(client, groupId),
      onGone() {
        // Comes first, so that the cached lists are rid of the group when `onDeleted` runs.
        dropGroup(client.cache, groupId)
        tellGroupChange()
        onDeleted?.()
      },
    }),
  )
  return { deleteGroup, ...state }
}
