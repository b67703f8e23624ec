import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import type { VideoChatUpdatedSubscription } from '~/graphql/gql/generated'
import { VIDEO_CHAT_UPDATED } from '~/graphql/gql/src/users/subscription/videoChatUpdated'

export type VideoChatEvent = NonNullable<VideoChatUpdatedSubscription['videoChatUpdated']>

interface VideoChatOptions {
  userId: number
  skip?: boolean
  /** Gets each event, also where several come before the next drawing. */
  onEvent?: (event: VideoChatEvent) => void
}

/** Who joins or leaves the video calls that concern a member. */
export function useVideoChatUpdatedSubscription({ userId, skip, onEvent }: VideoChatOptions) {
  const { vapp_id: appId } = useAppSettings()
  return useSubscription(VIDEO_CHAT_UPDATED, {
    variables: { userId, appId },
    skip,
    onData({ data: { data } }) {
      if (data?.videoChatUpdated) onEvent?.(data.videoChatUpdated)
    },
  })
}
