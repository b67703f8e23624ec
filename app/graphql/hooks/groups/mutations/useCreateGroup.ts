import type { CreateGroupInput } from '~/graphql/gql/generated'
import { CREATE_GROUP } from '~/graphql/gql/src/groups/mutation/createGroup'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { tellGroupChange } from '../groupChanges'

export function useCreateGroup() {
  const [createGroup, state] = useChange(async (client, input: CreateGroupInput) => {
    const answer = await sendChange(client, CREATE_GROUP, { input })
    tellGroupChange()
    return answer
  })
  return { createGroup, ...state }
}
