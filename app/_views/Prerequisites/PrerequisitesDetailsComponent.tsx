import { Loader } from 'kits/loaders/loaderIndex'
import { Translate } from '~/_translate/Translate'
import { PostDetailsComponent } from '~/_views/PostViews/PostDetails/PostDetailsComponent'
import { WrongRoomPostDetails } from '~/_views/RoomViews/WrongRoomPostDetails'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { usePrerequisitesRouting } from './usePrerequisitesRouting'

/** The open post, as long as it still bears the unique id of the address. */
export function PrerequisitesDetailsComponent() {
  const { isValidPostId, postId, altPostId } = usePrerequisitesRouting()
  const { data: post, loading, error } = usePost({ postId })
  if (!isValidPostId) return null
  const ownId = post && 'cached' in post ? undefined : post?.content?.form?.alt_post_id?.value
  if (ownId !== undefined && String(ownId) === altPostId) return <PostDetailsComponent />
  if (loading) return <Loader size={30} isRelative text={<Translate id="loading_post" />} />
  if (error) return <PostDetailsComponent /> // tells of it
  return post && !post.deleted && <WrongRoomPostDetails post={post} />
}
