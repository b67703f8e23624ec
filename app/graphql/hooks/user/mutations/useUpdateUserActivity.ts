import { useMutation } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback } from 'react'
import { UPDATE_USER_ACTIVITY } from '~/graphql/gql/src/users/mutation/updateUserActivity'
import { useOnlinePresence } from '~/graphql/hooks/user/OnlinePresenceContext'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

interface Activity {
  /** A status, or what the member does in a call, such as `end_video_call`. */
  action: string
  meta?: Record<string, unknown>
}

/** Changes the signed-in member's own status. This device shows it before the server has heard of it. */
export function useUpdateUserActivity() {
  const { vapp_id: appId } = useAppSettings()
  const userId = useUser().data?.id as number
  const { stringifyJSON } = useStringifyJSON()
  const { updateUserActivity: show } = useOnlinePresence()
  const [mutate] = useMutation(UPDATE_USER_ACTIVITY, { context: { useWS: true } })

  const updateUserActivity = useCallback(
    ({ action, meta }: Activity) => {
      const type = action === 'end_video_call' ? 'online' : action
      const timestamp = Math.floor(Date.now() / 1000)
      show({ userOnlineNotification: { appId, userId, type, timestamp } })
      return mutate({ variables: { appId, userId, input: { action, meta: stringifyJSON(meta) } } })
    },
    [appId, userId, show, mutate, stringifyJSON],
  )
  return { updateUserActivity }
}
