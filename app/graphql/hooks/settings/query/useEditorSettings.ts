import { useQuery } from '@apollo/client/react'
import { GET_EDITOR_SETTINGS } from '~/graphql/gql/src/settings/query/getEditorSettings'

/** The tenant's options of the rich-text editor. */
export const useEditorSettings = () => {
  const { loading, error, data } = useQuery(GET_EDITOR_SETTINGS)
  return { loading, error, data: data?.getEditorSettings?.settings }
}
