import { readAltPostIds } from '~/_components/Post/fieldTypes/AltPostId/readAltPostIds'
import { PostDetailsComponent } from '~/_views/PostViews/PostDetails/PostDetailsComponent'
import { useHasMoved } from '~/_views/RoomViews/useHasMoved'
import { WrongRoomPostDetails } from '~/_views/RoomViews/WrongRoomPostDetails'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { usePrerequisitesRouting } from './usePrerequisitesRouting'

/** The open post, if it bears the unique id of the address. */
export function PrerequisitesDetailsComponent() {
  const { isValidPostId, postId, altPostId } = usePrerequisitesRouting()
  const { data } = usePost({ postId })
  const post = data && !('cached' in data) ? data : undefined // only the post itself can tell that it bears another one
  const ids = readAltPostIds(post?.content?.form?.alt_post_id?.value)
  const hasMoved = useHasMoved(
    post,
    readAltPostIds(altPostId).some((id) => ids.includes(id)),
  )
  if (!isValidPostId) return null
  return post && hasMoved && !post.deleted ? <WrongRoomPostDetails post={post} /> : <PostDetailsComponent />
}
