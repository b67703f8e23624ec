/*
 * Sends the changed input of a post draft, its content as a JSON string, and returns the
 * mutation's own promise with its loading and error state.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { UPDATE_POST_DRAFT } from '~/graphql/gql/src/posts/mutation/updatePostDraft'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { contextOf, type PostInput, type SendOptions } from './PostInput'

/** Saves a draft, or schedules it by a `scheduledTime`. */
export function useUpdatePostDraft() {
  const [mutate, { loading, error }] = useMutation(UPDATE_POST_DRAFT)
  const { stringifyJSON } = useStringifyJSON()
  // `contextOf` gets the content as it came, so options and content together shape the request's
  // context.
  const updatePostDraft = useCallback(
    ({ content, ...rest }: PostInput, options?: SendOptions) =>
      mutate({
        variables: { input: { ...rest, content: stringifyJSON(content) } },
        context: contextOf(options, content),
      }),
    [mutate, stringifyJSON],
  )
  return { updatePostDraft, loading, error }
}
