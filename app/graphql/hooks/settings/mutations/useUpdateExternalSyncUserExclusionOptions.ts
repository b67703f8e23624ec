/*
 * Sends the rules by which a synchronisation skips users, cut down to the three fields of the
 * input type.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { SyncUserExclusionOptionInput } from '~/graphql/gql/generated'
import { UPDATE_EXTERNAL_SYNC_USER_EXCLUSION_OPTIONS } from '~/graphql/gql/src/settings/mutation/updateExternalSyncUserExclusionOptions'

/** Sets whom of the directory the synchronisation leaves out. */
export const useUpdateExternalSyncUserExclusionOptions = ({ syncSettingId }: { syncSettingId: number }) => {
  const [mutate, { loading, error }] = useMutation(UPDATE_EXTERNAL_SYNC_USER_EXCLUSION_OPTIONS)
  const updateExternalSyncUserExclusionOptions = useCallback(
    ({ userExclusionOptions: rules }: { userExclusionOptions: readonly SyncUserExclusionOptionInput[] }) => {
      // The answers' rules carry more than the server takes.
      const userExclusionOptions = rules.map(({ type, matchType, rule }) => ({ type, matchType, rule }))
      // The list goes out whole, not as a difference from the last one, so callers pass the rules
      // to be kept as well as the new ones.
      return mutate({ variables: { input: { userExclusionOptions, syncSettingId } } })
    },
    [mutate, syncSettingId],
  )
  return { updateExternalSyncUserExclusionOptions, loading, error }
}
