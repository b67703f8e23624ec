import type { UpdateGroupInput } from '~/graphql/gql/generated'
import { UPDATE_GROUP } from '~/graphql/gql/src/groups/mutation/updateGroup'
import { useChange } from '~/graphql/polyfill/useChange'
import { sendGroupChange } from '../groupChanges'

/** Stores all that a group is: rules that are left out are dropped. */
export function useUpdateGroup() {
  const [updateGroup, state] = useChange((client, input: UpdateGroupInput) =>
    sendGroupChange(client, UPDATE_GROUP, { input }),
  )
  return { updateGroup, ...state }
}
