/*
 * Reads the synchronisations; a cached list shows at once while the server is asked again.
 */
import { useQuery } from '@apollo/client/react'
import { GET_SYNC_CONFIGS } from '~/graphql/gql/src/sync/query/getSyncConfigs'

/** The synchronisations in short, for pickers. */
export const useSyncConfigs = () => {
  const { data, loading, error, refetch } = useQuery(GET_SYNC_CONFIGS, { fetchPolicy: 'cache-and-network' })
  return { data: data?.getSyncConfigs, loading, error, refetch }
}
