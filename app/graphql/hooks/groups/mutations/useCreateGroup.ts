import type { CreateGroupInput } from '~/graphql/gql/generated'
import { CREATE_GROUP } from '~/graphql/gql/src/groups/mutation/createGroup'
import { useChange } from '~/graphql/polyfill/useChange'
import { sendGroupChange } from '../groupChanges'

export function useCreateGroup() {
  const [createGroup, state] = useChange((client, input: CreateGroupInput) =>
    sendGroupChange(client, CREATE_GROUP, { input }),
  )
  return { createGroup, ...state }
}
