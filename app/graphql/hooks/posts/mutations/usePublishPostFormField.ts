import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { PUBLISH_POST } from '~/graphql/gql/src/posts/mutation/publishPost'
import { readWholePost } from '~/graphql/hooks/posts/query/readWholePost'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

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
      const post = readWholePost(client, postId)
      if (!post?.content) throw new Error(`Post ${postId} has not been read yet`)
      const change = { [name]: { name, value } }
      const content = { ...post.content, form: { ...post.content.form, ...change } }
      return mutate({
        variables: { input: { postId, folderId, content: stringifyJSON({ form: change }) } },
        optimisticResponse: { publishPost: { ...post, content } },
        context: { oneByOne: `fields of post ${postId}` },
      })
    },
    [client, mutate, postId, stringifyJSON],
  )
  return { publishPostFormField, loading, error }
}
