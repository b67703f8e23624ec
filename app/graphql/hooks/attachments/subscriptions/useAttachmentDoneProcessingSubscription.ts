/*
 * Subscribes to the processing notices for one attachment in the current app, and hands on the
 * latest one with its properties parsed.
 */
import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useMemo } from 'react'
import { ATTACHMENT_DONE_PROCESSING } from '~/graphql/gql/src/attachment/subscription/attachmentDoneProcessing'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

/** The server's latest word on an uploaded film: `processing` is false once it can be played. */
export function useAttachmentDoneProcessingSubscription({ attachmentId }: { attachmentId: number }) {
  const { vapp_id: appId } = useAppSettings()
  const { data, loading, error } = useSubscription(ATTACHMENT_DONE_PROCESSING, {
    variables: { appId, id: attachmentId },
  })
  // The properties arrive as JSON text, or null, which is parsed as an empty string. Memoizing on
  // the notice keeps `data` the same object between renders, so effects that depend on it don't
  // run again.
  const notice = data?.attachmentDoneProcessing
  return {
    data: useMemo(
      () => notice && { ...notice, typeSpecificProps: parseJSON(notice.typeSpecificProps ?? '') },
      [notice],
    ),
    loading,
    error,
  }
}
