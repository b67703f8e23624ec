import { useQuery } from '@apollo/client/react'
import type { externalSyncSettingsFieldsFragment } from '~/graphql/gql/generated'
import { GET_EXTERNAL_SYNC_SETTINGS } from '~/graphql/gql/src/settings/query/getExternalSyncSettings'

const emptySet: Pick<externalSyncSettingsFieldsFragment, 'authSettings' | 'syncSettings'> = {
  authSettings: [],
  syncSettings: [],
}

/** The sign-in servers and the synchronisations with outside directories; deleted ones are marked, not gone. */
export const useExternalSyncSettings = () => {
  const { loading, error, data } = useQuery(GET_EXTERNAL_SYNC_SETTINGS)
  return { loading, error, data: data?.getExternalSyncSettings ?? emptySet }
}
