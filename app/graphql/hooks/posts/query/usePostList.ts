import { useEffect, useRef } from 'react'
import type { GetListInput } from '~/graphql/gql/generated'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { type PagedFetchPolicy, usePagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { enumeration } from '~/types/enumeration'

export const PostListType = enumeration(
  'rooms',
  'home',
  'privatePosts',
  'folders',
  'bookmarks',
  'featuredPosts',
  'drafts',
  'attendedEvents',
  'completedCourses',
  'typeOverride',
  'archived',
  'scheduledPostDrafts',
)
export type PostListType = keyof typeof PostListType

export const POST_LIST_PAGE_SIZE = 30

export interface PostListArguments {
  type: PostListType
  /** That of the room, folder or member whose list it is. */
  id?: number | string
  searchValue?: string
  showUnread?: boolean
  folderValue?: string
  /** The query of the page's address, for lists that it narrows. */
  extraParams?: string | Record<string, string>
}

/** The key under which the refetch flags know a list. */
export const postListKey = ({ type, id }: Pick<PostListArguments, 'type' | 'id'>) => (id ? `${type}-${id}` : type)

/** Under this the cache keeps a list: who changes one there asks with the same input as who shows it. */
export function postListInput({ type, id, searchValue, showUnread, folderValue, extraParams }: PostListArguments) {
  const number = Number.parseInt(`${id}`, 10)
  return {
    type,
    id: Number.isNaN(number) ? null : number,
    filters: {
      searchValue: searchValue || undefined,
      folderValue,
      showUnread,
      extraParams: `${new URLSearchParams(extraParams)}`,
    },
    pageSize: POST_LIST_PAGE_SIZE,
  } satisfies GetListInput
}

/** A list of posts, page by page, with the cached records themselves: a row is drawn anew only when its post changes. */
export function usePostList(wanted: PostListArguments, fetchPolicy?: PagedFetchPolicy) {
  const { answer, ...rest } = usePagedQuery(GET_POST_LIST, {
    input: postListInput(wanted),
    list: 'postList',
    fetchPolicy,
  })

  // Further pages tell nothing of what is new.
  const { isOpening, loadingRefetch, error } = rest
  const isFirstPageAsked = isOpening || loadingRefetch
  const wasAsked = useRef(isFirstPageAsked)
  const setShouldRefetch = usePostListRefetchContext()?.setShouldRefetchPostList
  const key = postListKey(wanted)
  useEffect(() => {
    if (wasAsked.current && !isFirstPageAsked && !error) setShouldRefetch?.([{ key, shouldRefetch: false }])
    wasAsked.current = isFirstPageAsked
  }, [isFirstPageAsked, error, setShouldRefetch, key])

  return {
    ...rest,
    postList: answer?.postList ?? undefined,
    unreadCount: answer?.unreadCount ?? undefined,
    homefeedHighlights: answer?.homefeedHighlights ?? undefined,
    /** How many pages are held; none before the first answer. */
    page: (answer?.cursor?.page ?? 0) / POST_LIST_PAGE_SIZE,
  }
}
