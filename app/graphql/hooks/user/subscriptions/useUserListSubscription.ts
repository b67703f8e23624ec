import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEventFlag } from '~/_helpers/useEventFlag'
import { USER_LIST_UPDATED } from '~/graphql/gql/src/users/subscription/userListUpdated'

/** Tells when a list of a room's members has to be loaded again. */
export function useUserListSubscription({ roomId }: { roomId: number | string }) {
  const { vapp_id: appId } = useAppSettings()
  const [userListHasChanged, raise] = useEventFlag()
  useSubscription(USER_LIST_UPDATED, {
    variables: { appId, roomId: Number(roomId) },
    onData({ data: { data: event } }) {
      if (event?.userListUpdated) raise()
    },
  })
  return { userListHasChanged }
}
