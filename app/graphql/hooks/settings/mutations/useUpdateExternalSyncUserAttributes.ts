import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { SyncUserAttributeInput } from '~/graphql/gql/generated'
import { UPDATE_EXTERNAL_SYNC_USER_ATTRIBUTES } from '~/graphql/gql/src/settings/mutation/updateExternalSyncUserAttributes'

/** Sets which attribute of the directory fills which field of the profile. */
export const useUpdateExternalSyncUserAttributes = ({ syncSettingId }: { syncSettingId: number }) => {
  const [mutate, { loading, error }] = useMutation(UPDATE_EXTERNAL_SYNC_USER_ATTRIBUTES)
  const updateExternalSyncUserAttributes = useCallback(
    (mappings: readonly SyncUserAttributeInput[]) => {
      // The answers' mappings carry more than the server takes.
      const userAttributes = mappings.map(({ profileFormKey, syncKey, required }) => ({
        profileFormKey,
        syncKey,
        required,
      }))
      return mutate({ variables: { input: { userAttributes, syncSettingId } } })
    },
    [mutate, syncSettingId],
  )
  return { updateExternalSyncUserAttributes, loading, error }
}
