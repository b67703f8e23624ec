/*
 * Wraps the form query so that callers start it themselves with a form id. `getForm` hands on what
 * `run` returns, while the hook's state follows beside it.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useCallback } from 'react'
import { secondTry } from '~/graphql/client/secondTryLink'
import { GET_FORM } from '~/graphql/gql/src/forms/query/getForm'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Reads a form on demand; `data` is the one that came last. */
export function useLazyForm(fetchPolicy: WatchQueryFetchPolicy = 'cache-first') {
  const [run, { data, loading, error }] = useLazyQuery(GET_FORM, { fetchPolicy })
  // Keeps its identity as long as `run` does, so an effect may depend on it.
  const getForm = useCallback(
    ({ formId }: { formId: number }) => run({ variables: { formId }, context: secondTry }),
    [run],
  )
  return { getForm, loading, error, data: data?.getForm ?? undefined }
}
