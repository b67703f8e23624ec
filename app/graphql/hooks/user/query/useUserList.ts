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
  const { answer, loading, error, fetchMore, refetch, loadingFetchMore, hasMore } = usePagedQuery(GET_USER_LIST, {
    input: { id: Number(id), filters, pageSize: USER_LIST_PAGE_SIZE },
    list: 'userList',
    fetchPolicy,
  })
  return { loading, error, userList: answer?.userList ?? undefined, fetchMore, refetch, loadingFetchMore, hasMore }
}
