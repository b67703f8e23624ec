import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { POST_PUBLISHED } from '~/graphql/gql/src/posts/subscription/postPublished'

/** Tells that others have edited a post, or deleted it. Only the event is of use, see `onPublished`. */
export function usePostPublishedSubscription({
  postId,
  onPublished,
}: {
  postId: number
  /**
   * The post itself has to be read again: servers may push one record to all who listen, with the likes, answers and fields
   * of whoever edited it.
   */
  onPublished: (event: { isDeleted: boolean }) => void
}) {
  const { vapp_id: appId } = useAppSettings()
  const { data, loading, error } = useSubscription(POST_PUBLISHED, {
    variables: { appId, postId },
    skip: Number.isNaN(postId), // from the address of a post that is still to be written
    fetchPolicy: 'no-cache',
    onData: ({ data: { data } }) => onPublished({ isDeleted: !!data?.postPublished?.deleted }),
  })
  return { data, loading, error }
}
