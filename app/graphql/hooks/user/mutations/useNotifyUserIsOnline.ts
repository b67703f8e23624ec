import { useMutation } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { NOTIFY_USER_IS_ONLINE } from '~/graphql/gql/src/users/mutation/notifyUserIsOnline'
import { useUser } from '~/graphql/hooks/user/query/useUser'

/** Tells the tenant that the signed-in member is at the screen. */
export function useNotifyUserIsOnline() {
  const { vapp_id } = useAppSettings()
  const { data: user } = useUser()
  const [notifyUserIsOnline] = useMutation(NOTIFY_USER_IS_ONLINE, {
    variables: { appId: vapp_id, userId: user?.id as number },
    context: { useWS: true },
  })
  return { notifyUserIsOnline }
}
