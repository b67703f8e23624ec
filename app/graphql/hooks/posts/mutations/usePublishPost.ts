/*
 * Publishes a post by sending its input, with the content cleaned by `cleanContent` and then
 * turned into a JSON string. The caller gets the mutation's own promise.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { PUBLISH_POST } from '~/graphql/gql/src/posts/mutation/publishPost'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { cleanContent, type EditedContent } from './cleanContent'
import type { PostInput } from './PostInput'

/** Publishes a draft, or the changes of a post that is out already. */
export function usePublishPost() {
  const [mutate, { loading, error }] = useMutation(PUBLISH_POST)
  const { stringifyJSON } = useStringifyJSON()
  // `content` is optional: without it the cleaning is skipped. The type leaves out
  // `scheduledTime`.
  const publishPost = useCallback(
    ({ content, ...rest }: Omit<PostInput, 'content' | 'scheduledTime'> & { content?: EditedContent }) =>
      mutate({ variables: { input: { ...rest, content: stringifyJSON(content && cleanContent(content)) } } }),
    [mutate, stringifyJSON],
  )
  return { publishPost, loading, error }
}
