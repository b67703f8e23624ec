/*
 * Clones a group through `createOnce`, which is given a way to read the newest groups, a
 * comparison by name, the sending, and what to do with a group that was found.
 */
import type { CloneGroupInput } from '~/graphql/gql/generated'
import { CLONE_GROUP } from '~/graphql/gql/src/groups/mutation/cloneGroup'
import { useChange } from '~/graphql/polyfill/useChange'
import { useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { useKeptAsMade } from '~/graphql/polyfill/useKeptAsMade'
import { sendGroupChange, tellGroupChange } from '../groupChanges'
import { hasName, readNewestGroups } from './newGroups'

export function useCloneGroup() {
  const keepAsMade = useKeptAsMade()
  const createOnce = useCreateOnce(readNewestGroups, hasName, () => tellGroupChange())
  const [cloneGroup, state] = useChange((client, input: CloneGroupInput) =>
    createOnce(
      input,
      () => sendGroupChange(client, CLONE_GROUP, { input }),
      (...found) => {
        // `sendGroupChange` tells the lists after its own answer; for a group that was found
        // instead, they are told here.
        tellGroupChange()
        return keepAsMade(...found)
      },
    ),
  )
  return { cloneGroup, ...state }
}
