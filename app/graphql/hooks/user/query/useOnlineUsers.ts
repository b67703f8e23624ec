/*
 * Reads the presence list through Apollo and always hands back an array.
 */
import { useQuery } from '@apollo/client/react'
import type { getOnlineUsersQuery } from '~/graphql/gql/generated'
import { GET_ONLINE_USERS } from '~/graphql/gql/src/users/query/getOnlineUsers'

type OnlineUser = NonNullable<getOnlineUsersQuery['getOnlineUsers']>[number]

/**
 * One array for all drawings: a new [] each time would look like a change to memos and effects.
 */
const nobody: OnlineUser[] = []

/** How every member who is around was last seen. */
export const useOnlineUsers = () => {
  const { loading, error, data, refetch } = useQuery(GET_ONLINE_USERS)
  return { loading, error, data: data?.getOnlineUsers ?? nobody, refetch }
}
