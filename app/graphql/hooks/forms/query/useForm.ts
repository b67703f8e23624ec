import { useQuery } from '@apollo/client/react'
import type { formDetailsFieldsFragment } from '~/graphql/gql/generated'
import { GET_FORM } from '~/graphql/gql/src/forms/query/getForm'

export type FormDetails = formDetailsFieldsFragment

/** The kind of a folder's posts: which fields they have. */
export function useForm({ formId }: { formId?: number }) {
  const { loading, error, data, refetch } = useQuery(GET_FORM, {
    variables: { formId: formId! },
    skip: formId === undefined,
  })
  return { loading, error, data: data?.getForm ?? undefined, refetch }
}
