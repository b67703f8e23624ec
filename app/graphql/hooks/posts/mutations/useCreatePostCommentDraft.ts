/*
 * Sends a comment's first content as a draft and resolves with the draft alone, or undefined when
 * the answer has no data.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { CreateCommentInput } from '~/graphql/gql/generated'
import { CREATE_POST_COMMENT_DRAFT } from '~/graphql/gql/src/posts/mutation/createPostCommentDraft'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { contextOf, type SendOptions } from './PostInput'

/** Keeps a comment that has just been begun. It doesn't show in the thread before it is published. */
export function useCreatePostCommentDraft() {
  const [mutate, { loading, error }] = useMutation(CREATE_POST_COMMENT_DRAFT)
  const { stringifyJSON } = useStringifyJSON()
  const createPostCommentDraft = useCallback(
    async ({ content, ...rest }: Omit<CreateCommentInput, 'content'> & { content?: object }, options?: SendOptions) => {
      // `contextOf` gets the content before it is encoded, as it measures the JSON itself: with
      // 60,000 bytes, a wish for `keepalive` is dropped and the request goes out as an ordinary
      // one.
      const { data } = await mutate({
        variables: { input: { ...rest, content: stringifyJSON(content) } },
        context: contextOf(options, content),
      })
      return data?.createPostCommentDraft
    },
    [mutate, stringifyJSON],
  )
  return { createPostCommentDraft, loading, error }
}
