/*
 * Asks the server to index one user, room, post or set of private posts again, and hands back the
 * state of that request beside the action.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { REINDEX_INDIVIDUAL } from '~/graphql/gql/src/search/mutation/reindexIndividual'
import { enumeration } from '~/types/enumeration'

/** What can be put into the search's index once more. */
export const ReindexType = enumeration('user', 'room', 'post', 'privatePosts')
/**
 * Shares its name with the value, so one import serves both.
 */
export type ReindexType = keyof typeof ReindexType

export function useReindexIndividual() {
  const [run, { loading, error }] = useMutation(REINDEX_INDIVIDUAL)
  // Keeps its identity as long as `run` does.
  const reindexIndividual = useCallback(
    ({ type, id }: { type: ReindexType; id: number }) => run({ variables: { input: { type, id } } }),
    [run],
  )
  return { reindexIndividual, loading, error }
}
