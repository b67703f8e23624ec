/*
 * Publishes a single form field of a post. The field is merged into the cached post through
 * `changePost`, while the server gets that field alone, and the highlights are read again whatever
 * the outcome.
 */
import { useApolloClient } from '@apollo/client/react'
import { isEqual } from 'es-toolkit'
import { useCallback } from 'react'
import { PUBLISH_POST } from '~/graphql/gql/src/posts/mutation/publishPost'
import { readHighlightsAgain } from '~/graphql/hooks/posts/query/readHighlightsAgain'
import { readWholePost } from '~/graphql/hooks/posts/query/readWholePost'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { changePost, type PostChange } from './changePost'

interface FieldChange {
  formFieldName: string
  formFieldValue: unknown
  folderId?: number
}

/** Changes one field of a published post, which shows it at once. */
export function usePublishPostFormField({ postId }: { postId: number }) {
  const client = useApolloClient()
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(PUBLISH_POST)
  const { stringifyJSON } = useStringifyJSON()
  const publishPostFormField = useCallback(
    async ({ formFieldName: name, formFieldValue: value, folderId }: FieldChange) => {
      // The change below spreads the cached content, so a post without any is refused before
      // anything is sent.
      if (!readWholePost(client, postId)?.content) throw new Error(`Post ${postId} has not been read yet`)
      const field = { [name]: { name, value } }
      // An equal value, compared in depth, yields no change. Otherwise one field is replaced: a
      // form with `a` and `b` keeps `a` when `b` is published.
      const change: PostChange = ({ content }) =>
        isEqual(content?.form?.[name]?.value, value)
          ? {}
          : { content: { ...content!, form: { ...content?.form, ...field } } }
      // Holds the new field only, not the rest of the cached form.
      const variables = { input: { postId, folderId, content: stringifyJSON({ form: field }) } }
      return changePost(client, postId, change, (findOut) => mutate({ variables, findOut })).finally(
        () => readHighlightsAgain(client), // the field may say that a task is done
      )
    },
    [client, mutate, postId, stringifyJSON],
  )
  return { publishPostFormField, loading, error }
}
