/*
 * Creates a group through `createOnce`, which recognises one that exists by its name among the
 * newest groups. Both the creation and the update of a found group go through `sendGroupChange`.
 */
import type { CreateGroupInput } from '~/graphql/gql/generated'
import { CREATE_GROUP } from '~/graphql/gql/src/groups/mutation/createGroup'
import { UPDATE_GROUP } from '~/graphql/gql/src/groups/mutation/updateGroup'
import { useChange } from '~/graphql/polyfill/useChange'
import { useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { sendGroupChange, tellGroupChange } from '../groupChanges'
import { hasName, readNewestGroups } from './newGroups'

export function useCreateGroup() {
  const createOnce = useCreateOnce(readNewestGroups, hasName, () => tellGroupChange())
  // A found group with the id 7 is sent the whole input plus `groupId: 7`, so that more than its
  // name matches what was asked for.
  const [createGroup, state] = useChange((client, input: CreateGroupInput) =>
    createOnce(
      input,
      () => sendGroupChange(client, CREATE_GROUP, { input }),
      ({ id: groupId }) => sendGroupChange(client, UPDATE_GROUP, { input: { ...input, groupId } }),
    ),
  )
  return { createGroup, ...state }
}
