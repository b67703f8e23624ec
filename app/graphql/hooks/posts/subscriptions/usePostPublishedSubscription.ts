import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { POST_PUBLISHED } from '~/graphql/gql/src/posts/subscription/postPublished'

/** Keeps a post up to date while it is shown: each edit of others lands in its cached record. */
export function usePostPublishedSubscription({ postId }: { postId: number }) {
  const { vapp_id: appId } = useAppSettings()
  const { data, loading, error } = useSubscription(POST_PUBLISHED, {
    variables: { appId, postId },
    skip: Number.isNaN(postId), // from the address of a post that is still to be written
  })
  return { data, loading, error }
}
