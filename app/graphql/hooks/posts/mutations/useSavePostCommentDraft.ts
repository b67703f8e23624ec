/*
 * Saves the draft of a comment on the server and then takes the saved content over into the shared
 * comments store. The caller gets the whole answer, the store only the id and the content.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { UpdateCommentInput } from '~/graphql/gql/generated'
import { SAVE_POST_COMMENT_DRAFT } from '~/graphql/gql/src/posts/mutation/savePostCommentDraft'
import { usePostCommentsStore } from '~/graphql/hooks/posts/query/postComments/GlobalCommentsDataContext'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { contextOf, type SendOptions } from './PostInput'

/**
 * Content stays an object until a hook turns it into a string for sending; the hook that publishes
 * comments builds on this type too.
 */
export type CommentInput = Omit<UpdateCommentInput, 'content'> & { content?: object }

/** Saves a draft, or moves it to another comment; without `content` only the latter. */
export function useSavePostCommentDraft() {
  const [mutate, { loading, error }] = useMutation(SAVE_POST_COMMENT_DRAFT)
  const { stringifyJSON } = useStringifyJSON()
  const comments = usePostCommentsStore()
  // Unlike publishing, this takes a `parentId`, which moves the draft, but no `notifyPolicy`.
  const savePostCommentDraft = useCallback(
    async ({ content, ...rest }: Omit<CommentInput, 'notifyPolicy'>, options?: SendOptions) => {
      const answer = await mutate({
        variables: { input: { ...rest, content: stringifyJSON(content) } },
        context: contextOf(options, content),
      })
      const saved = answer.data?.savePostCommentDraft
      // its place may have changed again meanwhile
      if (saved) comments.get().addUpdateComment({ comment: { id: saved.id, content: saved.content } })
      return answer
    },
    [mutate, stringifyJSON, comments],
  )
  return { savePostCommentDraft, loading, error }
}
