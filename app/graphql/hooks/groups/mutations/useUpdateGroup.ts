import type { UpdateGroupInput } from '~/graphql/gql/generated'
import { UPDATE_GROUP } from '~/graphql/gql/src/groups/mutation/updateGroup'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { tellGroupChange } from '../groupChanges'

/** Stores all that a group is: rules that are left out are dropped. */
export function useUpdateGroup() {
  const [updateGroup, state] = useChange(async (client, input: UpdateGroupInput) => {
    const answer = await sendChange(client, UPDATE_GROUP, { input })
    tellGroupChange()
    return answer
  })
  return { updateGroup, ...state }
}
