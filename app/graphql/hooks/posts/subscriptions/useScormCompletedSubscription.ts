/*
 * Keeps one subscription for the post in state and looks up the callback in a ref when an event
 * comes; `registerPostId` sets both.
 */
import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback, useRef, useState } from 'react'
import { SCORM_COMPLETED } from '~/graphql/gql/src/posts/subscription/scormCompleted'

/** Calls back when the member has completed the course of the post that was registered last. */
export function useScormCompletedSubscription() {
  const { vapp_id: appId } = useAppSettings()
  const [postId, setPostId] = useState<number>()
  // A ref, so that a new callback for the same post doesn't subscribe again.
  const latestCallback = useRef<() => void>(undefined)
  useSubscription(SCORM_COMPLETED, {
    variables: { appId, postId: postId ?? 0 },
    skip: !postId,
    ignoreResults: true,
    onData({ data: { data } }) {
      if (data?.scormCompleted) latestCallback.current?.()
    },
  })
  const registerPostId = useCallback((id: number | null | undefined, callback: () => void) => {
    // An empty id leaves the earlier post and callback in force.
    if (!id) return
    latestCallback.current = callback
    setPostId(id)
  }, [])
  return { registerPostId }
}
