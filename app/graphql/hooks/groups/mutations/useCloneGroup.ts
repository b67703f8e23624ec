import type { CloneGroupInput } from '~/graphql/gql/generated'
import { CLONE_GROUP } from '~/graphql/gql/src/groups/mutation/cloneGroup'
import { useChange } from '~/graphql/polyfill/useChange'
import { useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { sendGroupChange, tellGroupChange } from '../groupChanges'
import { hasName, readNewestGroups } from './newGroups'

export function useCloneGroup() {
  const createOnce = useCreateOnce(readNewestGroups, hasName)
  const [cloneGroup, state] = useChange(async (client, input: CloneGroupInput) => {
    const copy = await createOnce(input, () => sendGroupChange(client, CLONE_GROUP, { input }))
    tellGroupChange()
    return copy
  })
  return { cloneGroup, ...state }
}
