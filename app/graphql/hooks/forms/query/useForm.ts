import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { secondTry } from '~/graphql/client/secondTryLink'
import type { formDetailsFieldsFragment } from '~/graphql/gql/generated'
import { GET_FORM } from '~/graphql/gql/src/forms/query/getForm'

export type FormDetails = formDetailsFieldsFragment

interface FormOptions {
  formId?: number
  fetchPolicy?: WatchQueryFetchPolicy
}

/** The kind of a folder's posts: which fields they have. */
export function useForm({ formId, fetchPolicy }: FormOptions) {
  const { loading, error, data, refetch } = useQuery(GET_FORM, {
    variables: { formId: formId! },
    skip: formId === undefined,
    fetchPolicy,
    context: secondTry, // as in `useLazyForm`: who asks while another one does shares that answer
  })
  return { loading, error, data: data?.getForm ?? undefined, refetch }
}
