import { useQuery } from '@apollo/client/react'
import type { externalSyncSettingsFieldsFragment } from '~/graphql/gql/generated'
import { GET_EXTERNAL_SYNC_SETTINGS } from '~/graphql/gql/src/settings/query/getExternalSyncSettings'

type Settings = Pick<externalSyncSettingsFieldsFragment, 'authSettings' | 'syncSettings'>
export type AuthSettingRecord = NonNullable<Settings['authSettings']>[number]
export type SyncSettingRecord = NonNullable<Settings['syncSettings']>[number]

const emptySet: Settings = { authSettings: [], syncSettings: [] }

/** The sign-in servers and the synchronisations with outside directories; deleted ones are marked, not gone. */
export const useExternalSyncSettings = () => {
  const { loading, error, data, refetch } = useQuery(GET_EXTERNAL_SYNC_SETTINGS, { fetchPolicy: 'cache-and-network' })
  const settings = data?.getExternalSyncSettings
  // nobody takes lists that never came for empty ones
  return { loading, error, data: settings ?? emptySet, isHeld: !!settings, refetch }
}
