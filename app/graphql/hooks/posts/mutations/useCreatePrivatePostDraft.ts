/*
 * Sends the input of a new private post to the server, its content turned into a JSON string
 * first, and hands back the mutation's own promise beside its loading and error state.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { CREATE_PRIVATE_POST_DRAFT } from '~/graphql/gql/src/posts/mutation/createPrivatePostDraft'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { contextOf, type PrivatePostInput, type SendOptions } from './PostInput'

/** Keeps a private post that has just been begun. */
export function useCreatePrivatePostDraft() {
  const [mutate, { loading, error }] = useMutation(CREATE_PRIVATE_POST_DRAFT)
  const { stringifyJSON } = useStringifyJSON()
  // The input type leaves out `postId`, and `contextOf` gets the content as it came, not the
  // string.
  const createPrivatePostDraft = useCallback(
    ({ content, ...rest }: Omit<PrivatePostInput, 'postId'>, options?: SendOptions) =>
      mutate({
        variables: { input: { ...rest, content: stringifyJSON(content) } },
        context: contextOf(options, content),
      }),
    [mutate, stringifyJSON],
  )
  return { createPrivatePostDraft, loading, error }
}
