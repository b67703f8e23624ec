import type { CloneGroupInput } from '~/graphql/gql/generated'
import { CLONE_GROUP } from '~/graphql/gql/src/groups/mutation/cloneGroup'
import { useChange } from '~/graphql/polyfill/useChange'
import { sendGroupChange } from '../groupChanges'

export function useCloneGroup() {
  const [cloneGroup, state] = useChange((client, input: CloneGroupInput) =>
    sendGroupChange(client, CLONE_GROUP, { input }),
  )
  return { cloneGroup, ...state }
}
