import type { ApolloCache } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { CreatePostDraftMutation, CreatePostInput } from '~/graphql/gql/generated'
import { CREATE_POST_DRAFT } from '~/graphql/gql/src/posts/mutation/createPostDraft'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { postListInput } from '~/graphql/hooks/posts/query/usePostList'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { contextOf, type SendOptions } from './PostInput'

/** Puts a new draft at the head of the list of drafts, if that has been shown. */
function listDraft(cache: ApolloCache, draft: CreatePostDraftMutation['createPostDraft']) {
  if (!draft?.room) return
  // Rows show two things that the answer lacks. With one of them missing the whole list would have to be read anew.
  const room = cache.readQuery({ query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId: draft.room.id } })?.getRoom
  if (!room) return
  const entry = {
    ...draft,
    lastCommentTimestamp: draft.createdTimestamp,
    room: { ...draft.room, svgIcon: room.svgIcon },
  }
  cache.updateQuery({ query: GET_POST_LIST, variables: { input: postListInput({ type: 'drafts' }) } }, (held) =>
    held?.getPostList
      ? { getPostList: { ...held.getPostList, postList: [entry, ...(held.getPostList.postList ?? [])] } }
      : undefined,
  )
}

/** Keeps a post that has just been begun; the folder says in which room. */
export function useCreatePostDraft() {
  const [mutate, { loading, error }] = useMutation(CREATE_POST_DRAFT)
  const { stringifyJSON } = useStringifyJSON()
  const createPostDraft = useCallback(
    ({ content, ...rest }: Omit<CreatePostInput, 'content'> & { content?: object }, options?: SendOptions) =>
      mutate({
        variables: { input: { ...rest, content: stringifyJSON(content) } },
        context: contextOf(options, content),
        update(cache, { data }) {
          try {
            listDraft(cache, data?.createPostDraft ?? null)
          } catch (failure) {
            console.error('Error updating ', (failure as Error).message)
          }
        },
      }),
    [mutate, stringifyJSON],
  )
  return { createPostDraft, loading, error }
}
