import { useQuery } from '@apollo/client/react'
import { GET_CHAPTERS } from '~/graphql/gql/src/attachment/query/getChapters'

/** The chapters of a film. What is known of them shows at once, but others may have changed them since. */
export function useVideoChapters({ attachmentId }: { attachmentId: number }) {
  const { loading, error, data, refetch } = useQuery(GET_CHAPTERS, {
    variables: { attachmentId },
    fetchPolicy: 'cache-and-network',
  })
  return { loading, error, data: data?.getChapters, refetch }
}
