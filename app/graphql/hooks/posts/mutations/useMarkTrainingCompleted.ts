import { useApolloClient } from '@apollo/client/react'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { readWholePost } from '../query/readWholePost'
import type { PostDetails } from '../query/usePost'

interface PostFile {
  id?: number
  required?: boolean | null
  draft?: boolean | null
}

/** Whether readers of the post have to complete this file and no other. A file may stand in several places. */
function isOnlyRequirement({ content }: Pick<PostDetails, 'content'>, attachmentId: number) {
  const fields: { value?: unknown }[] = Object.values(content?.form ?? {})
  const files = [...(content?.attachments ?? []), ...fields.flatMap((field) => field?.value)] as (PostFile | null)[]
  const required = files.filter((file) => file?.required && !file.draft)
  return required.length > 0 && required.every((file) => file?.id === attachmentId)
}

/** What follows for a post when the member has watched one of its films to the end. */
export function useMarkTrainingCompleted({ attachmentId }: { attachmentId: number }) {
  const client = useApolloClient()
  const markCompleted = ({ postId }: { postId: number }) => {
    const post = readWholePost(client, postId)
    if (post?.requirementsMet) return
    if (post && isOnlyRequirement(post, attachmentId))
      // The server knows by itself, and its next answer holds.
      client.cache.modify({
        id: client.cache.identify(post),
        fields: { requirementsMet: () => true },
      })
    else void readAnew(client, { query: GET_POST, variables: { postId } }).catch(() => {})
  }
  return { markCompleted }
}
