import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { TOGGLE_CATEGORY_OPEN_STATE } from '~/graphql/gql/src/menu'
import { inTurn } from '../inTurn'

/** Lets the server remember whether a category is open; what the sidebar shows is its own matter. */
export function useToggleCategoryOpenState({ id, isOpen }: { id: string; isOpen: boolean }) {
  const [mutate, { loading, error }] = useMutation(TOGGLE_CATEGORY_OPEN_STATE)
  const toggle = useCallback(() => {
    inTurn(id, () => mutate({ variables: { id, isOpen } })).catch(() => {}) // told by `error`
  }, [mutate, id, isOpen])
  return { toggle, loading, error }
}
