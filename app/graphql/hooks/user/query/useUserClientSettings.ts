import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import type { GetClientSettingsQuery } from '~/graphql/gql/generated'
import { GET_USER_CLIENT_SETTING } from '~/graphql/gql/src/users/query/getUserClientSetting'

const nothingSet: Partial<NonNullable<GetClientSettingsQuery['getUserClientSettings']>> = {}

interface ClientSettingsOptions {
  userId?: number
  fetchPolicy?: WatchQueryFetchPolicy
}

/** What a member set in the client, which may be nothing; the signed-in one without an id. */
export function useUserClientSettings({ userId, fetchPolicy }: ClientSettingsOptions = {}) {
  const { loading, error, data, refetch } = useQuery(GET_USER_CLIENT_SETTING, { variables: { userId }, fetchPolicy })
  return { loading, error, data: data?.getUserClientSettings ?? nothingSet, isAnswered: !!data, refetch }
}
