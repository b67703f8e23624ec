import { CombinedGraphQLErrors } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { TOGGLE_CATEGORY_OPEN_STATE } from '~/graphql/gql/src/menu/mutation/toggleCategoryOpenState'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { unsavedOpenStates } from '../unsavedOpenStates'

/** The last change of each category. */
const lastChanges = new Map<string, symbol>()

/** Sends whether a category is open, and keeps it on the device until the server has it: the page may be left before. */
export function useSaveOpenState() {
  const userId = useUser().data?.id
  const [mutate, { loading, error }] = useMutation(TOGGLE_CATEGORY_OPEN_STATE)
  const save = useCallback(
    async (id: string, isOpen: boolean) => {
      const change = Symbol()
      lastChanges.set(id, change)
      unsavedOpenStates.keep(userId, id, isOpen)
      const isAnswered = await inTurn(id, () =>
        mutate({ variables: { id, isOpen } }).then(() => true, CombinedGraphQLErrors.is),
      )
      if (isAnswered && lastChanges.get(id) === change) unsavedOpenStates.keep(userId, id, undefined)
    },
    [mutate, userId],
  )
  return { save, loading, error }
}
