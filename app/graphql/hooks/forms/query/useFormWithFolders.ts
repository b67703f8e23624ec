import { useQuery } from '@apollo/client/react'
import { GET_FORM_WITH_FOLDERS } from '~/graphql/gql/src/forms/query/getFormWithFolders'

/**
 * A form with the folders that use it, those included that were removed. The server is asked each time: whether a form
 * may go depends on the answer.
 */
export function useFormWithFolders({ formId }: { formId: number }) {
  const { loading, error, data, refetch } = useQuery(GET_FORM_WITH_FOLDERS, {
    variables: { formId, getFolders: true },
    fetchPolicy: 'network-only',
  })
  return { loading, error, data: data?.getForm ?? undefined, refetch }
}
