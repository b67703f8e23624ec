/*
 * Builds four readers over a single query: each call asks for the sync and sign-in settings
 * together and picks its own part from the answer. Lists fall back to an empty array when the
 * answer lacks them, and single reads to undefined.
 */
import { useApolloClient } from '@apollo/client/react'
import { GET_EXTERNAL_SYNC_SETTINGS } from '~/graphql/gql/src/settings/query/getExternalSyncSettings'
import { readAnew } from '~/graphql/polyfill/readAnew'

const find = <Entry extends { id: number; deleted?: boolean | null }>(
  entries: Entry[] | null | undefined,
  id: number,
) => entries?.find((entry) => entry.id === id && !entry.deleted)

/** Asks the server for all sign-in servers or synchronisations, or for one of them: a deleted one is gone. */
export function useReadExternalSyncSettings() {
  const client = useApolloClient()
  const read = async () =>
    (await readAnew(client, { query: GET_EXTERNAL_SYNC_SETTINGS, variables: {} })).data?.getExternalSyncSettings
  return {
    // Lists come unfiltered, deleted entries included; `find` leaves those out for single reads.
    readSyncSettings: async () => (await read())?.syncSettings ?? [],
    readAuthSettings: async () => (await read())?.authSettings ?? [],
    readSyncSetting: async (id: number) => find((await read())?.syncSettings, id),
    readAuthSetting: async (id: number) => find((await read())?.authSettings, id),
  }
}
