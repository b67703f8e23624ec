import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import { GET_PERSONAL_HOMEFEED_APPS } from '~/graphql/gql/src/plugins/query/getPersonalHomefeedApps'

/** The tiles above the member's home feed: a record for each plugin that brings some. */
export function usePersonalHomefeedApps({ fetchPolicy = 'cache-first' }: { fetchPolicy?: WatchQueryFetchPolicy }) {
  const { loading, error, data: answer, refetch } = useQuery(GET_PERSONAL_HOMEFEED_APPS, { fetchPolicy })
  const data = useMemo(() => answer?.getPersonalHomefeedApps ?? [], [answer])
  return { loading, error, data, refetch }
}
