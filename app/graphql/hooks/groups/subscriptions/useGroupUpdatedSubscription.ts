import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { GROUP_UPDATED } from '~/graphql/gql/src/groups/subscription/groupUpdated'

/**
 * Keeps the records of groups as they are while others change them. One run of a directory changes hundreds: whoever reads
 * a list again for `onGroup` does it once per pause.
 */
export function useGroupUpdatedSubscription({ onGroup }: { onGroup?: () => void } = {}) {
  const { vapp_id: appId } = useAppSettings()
  useSubscription(GROUP_UPDATED, {
    variables: { appId },
    ignoreResults: true,
    onData: () => onGroup?.(),
  })
}
