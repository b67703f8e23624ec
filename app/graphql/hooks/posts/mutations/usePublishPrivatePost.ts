/*
 * Publishes a private post: its content goes into the input as a JSON string, while the request's
 * context is made from the options and the content as it came. The caller gets the mutation's own
 * promise.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { PUBLISH_PRIVATE_POST } from '~/graphql/gql/src/posts/mutation/publishPrivatePost'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { contextOf, type PrivatePostInput, type SendOptions } from './PostInput'

/** Sends a private post to its recipients, with its content just as the editor holds it. */
export function usePublishPrivatePost() {
  const [mutate, { loading, error }] = useMutation(PUBLISH_PRIVATE_POST)
  const { stringifyJSON } = useStringifyJSON()
  // The type leaves out `eventPostId`, which the input for a new draft still takes.
  const publishPrivatePost = useCallback(
    ({ content, ...rest }: Omit<PrivatePostInput, 'eventPostId'>, options?: SendOptions) =>
      mutate({
        variables: { input: { ...rest, content: stringifyJSON(content) } },
        context: contextOf(options, content),
      }),
    [mutate, stringifyJSON],
  )
  return { publishPrivatePost, loading, error }
}
