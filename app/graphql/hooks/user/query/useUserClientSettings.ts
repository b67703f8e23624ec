import { useQuery } from '@apollo/client/react'
import type { GetClientSettingsQuery } from '~/graphql/gql/generated'
import { GET_USER_CLIENT_SETTING } from '~/graphql/gql/src/users/query/getUserClientSetting'

const notAnswered: Partial<NonNullable<GetClientSettingsQuery['getUserClientSettings']>> = {}

/** What a member set in the client; the signed-in one without an id. */
export function useUserClientSettings({ userId }: { userId?: number } = {}) {
  const { loading, error, data } = useQuery(GET_USER_CLIENT_SETTING, { variables: { userId } })
  return { loading, error, data: data?.getUserClientSettings ?? notAnswered }
}
