/*
 * Queries the forms that the server lists as searchable, showing a cached answer at once while a
 * fresh one is fetched.
 */
import { useQuery } from '@apollo/client/react'
import { GET_SEARCHABLE_FORMS_FOR_USER } from '~/graphql/gql/src/forms/query/getSearchableFormsForUser'

export function useSearchableFormsForUser() {
  const { data, loading, error, refetch } = useQuery(GET_SEARCHABLE_FORMS_FOR_USER, {
    fetchPolicy: 'cache-and-network',
  })
  return { data: data?.getSearchableFormsForUser ?? undefined, loading, error, refetch }
}
