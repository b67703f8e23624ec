import type { CloneGroupInput } from '~/graphql/gql/generated'
import { CLONE_GROUP } from '~/graphql/gql/src/groups/mutation/cloneGroup'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { tellGroupChange } from '../groupChanges'

export function useCloneGroup() {
  const [cloneGroup, state] = useChange(async (client, input: CloneGroupInput) => {
    const answer = await sendChange(client, CLONE_GROUP, { input })
    tellGroupChange()
    return answer
  })
  return { cloneGroup, ...state }
}
