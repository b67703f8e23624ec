import { useQuery } from '@apollo/client/react'
import { GET_FORM_WITH_FOLDERS } from '~/graphql/gql/src/forms/query/getFormWithFolders'

/** A form with the folders that use it, those included that were removed. */
export function useFormWithFolders({ formId }: { formId: number }) {
  const { loading, error, data } = useQuery(GET_FORM_WITH_FOLDERS, { variables: { formId, getFolders: true } })
  return { loading, error, data: data?.getForm ?? undefined }
}
