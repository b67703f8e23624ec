/*
 * Reads a film's subtitle file names for display.
 */
import { useQuery } from '@apollo/client/react'
import { GET_SUBTITLES } from '~/graphql/gql/src/attachment/query/getSubtitles'

/** The names of a film's subtitle files. */
export function useSubtitles({ attachmentId }: { attachmentId: number }) {
  // Names in the cache show at once while the server is asked, so `loading` can be true beside
  // data.
  const { loading, error, data, refetch } = useQuery(GET_SUBTITLES, {
    variables: { attachmentId },
    fetchPolicy: 'cache-and-network',
  })
  return { loading, error, data: data?.getSubtitles, refetch }
}
