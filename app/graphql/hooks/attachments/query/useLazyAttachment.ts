import { useCallback } from 'react'
import { GET_ATTACHMENT } from '~/graphql/gql/src/attachment/query/getAttachment'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Asks the server what a file is like now: the addresses of a film's stream expire. */
export function useLazyAttachment() {
  const [run, { loading, error, data }] = useLazyQuery(GET_ATTACHMENT, { fetchPolicy: 'network-only' })
  const getAttachment = useCallback(
    ({ attachmentId }: { attachmentId: number }) => run({ variables: { attachmentId } }),
    [run],
  )
  return { getAttachment, loading, error, data: data?.getAttachment }
}
