/*
 * Sends the changed input of a private post's draft, its content as a JSON string, and returns the
 * mutation's own promise with its loading and error state.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { UPDATE_PRIVATE_POST_DRAFT } from '~/graphql/gql/src/posts/mutation/updatePrivatePostDraft'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { contextOf, type PrivatePostInput, type SendOptions } from './PostInput'

/** Saves the draft of a private post. */
export function useUpdatePrivatePostDraft() {
  const [mutate, { loading, error }] = useMutation(UPDATE_PRIVATE_POST_DRAFT)
  const { stringifyJSON } = useStringifyJSON()
  // Takes the full input type, both `postId` and `eventPostId`, where creating and publishing each
  // leave one out.
  const updatePrivatePostDraft = useCallback(
    ({ content, ...rest }: PrivatePostInput, options?: SendOptions) =>
      mutate({
        variables: { input: { ...rest, content: stringifyJSON(content) } },
        context: contextOf(options, content),
      }),
    [mutate, stringifyJSON],
  )
  return { updatePrivatePostDraft, loading, error }
}
