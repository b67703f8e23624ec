import { PostDetailsComponent } from '~/_views/PostViews/PostDetails/PostDetailsComponent'
import { WrongRoomPostDetails } from '~/_views/RoomViews/WrongRoomPostDetails'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { usePrerequisitesRouting } from './usePrerequisitesRouting'

/** The open post, as long as it still bears the unique id of the address. */
export function PrerequisitesDetailsComponent() {
  const { isValidPostId, postId, altPostId } = usePrerequisitesRouting()
  const { data: post } = usePost({ postId })
  if (!isValidPostId) return null
  // only the post itself can tell that it bears another one
  const hasMoved = !!post && !('cached' in post) && String(post.content?.form?.alt_post_id?.value) !== altPostId
  return hasMoved && !post.deleted ? <WrongRoomPostDetails post={post} /> : <PostDetailsComponent />
}
