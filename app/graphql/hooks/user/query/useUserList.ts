import { GET_USER_LIST } from '~/graphql/gql/src/users/query/getUserList'
import { type PagedFetchPolicy, usePagedQuery } from '~/graphql/polyfill/usePagedQuery'

export const USER_LIST_PAGE_SIZE = 30

interface UserListOptions {
  /** The room's. */
  id: number | string
  filters?: { searchValue?: string }
  fetchPolicy?: PagedFetchPolicy
}

/** The members of a room, page by page. */
export function useUserList({ id, filters, fetchPolicy }: UserListOptions) {
  const searchValue = filters?.searchValue || undefined
  const { answer, ...rest } = usePagedQuery(GET_USER_LIST, {
    // To the cache, no filters and empty ones are two lists.
    input: { id: Number(id), filters: { searchValue }, pageSize: USER_LIST_PAGE_SIZE },
    list: 'userList',
    fetchPolicy,
  })
  return { ...rest, userList: answer?.userList ?? undefined }
}
