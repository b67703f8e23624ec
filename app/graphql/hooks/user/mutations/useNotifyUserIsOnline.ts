import { useMutation } from '@apollo/client/react'
import { oneAtATime } from 'kits/react-tools/oneAtATime'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback, useState } from 'react'
import { NOTIFY_USER_IS_ONLINE } from '~/graphql/gql/src/users/mutation/notifyUserIsOnline'
import { useUser } from '~/graphql/hooks/user/query/useUser'

/** Tells the tenant that the signed-in member is at the screen. */
export function useNotifyUserIsOnline() {
  const { vapp_id } = useAppSettings()
  const { data: user } = useUser()
  const [mutate] = useMutation(NOTIFY_USER_IS_ONLINE, {
    variables: { appId: vapp_id, userId: user?.id as number },
    context: { useWS: true },
  })
  // Reports wait for a lost connection: a server that comes back would get hundreds from everybody at once.
  const [runAlone] = useState(oneAtATime)
  const notifyUserIsOnline = useCallback(() => runAlone(() => mutate()), [runAlone, mutate])
  return { notifyUserIsOnline }
}
