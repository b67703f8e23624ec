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
  const { answer, ...rest } = usePagedQuery(GET_USER_LIST, {
    input: { id: Number(id), filters, pageSize: USER_LIST_PAGE_SIZE },
    list: 'userList',
    fetchPolicy,
  })
  return { ...rest, userList: answer?.userList ?? undefined }
}
