import { styled } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { useVisibilityContext } from '../PostDetails/ActionButtonsVisibilityContext'
import { EditButton } from '../PostEditing/EditButton'
import { LeaveEditButton } from '../PostEditing/LeaveEditButton'
import { useIsAllowedToEdit } from '../PostEditing/useIsAllowedToEdit'
import { PostMoreButton } from './PostMoreButton'
import { PostSubscribeButton } from './PostSubscribeButton'
import { ScheduledPostHeader } from './ScheduledPostHeader'

const Row = styled('div')({
  display: 'grid',
  gridAutoFlow: 'column',
  alignItems: 'center',
  gap: '0.5rem',
  marginLeft: 'auto',
})
/** Until it is known whether the member is subscribed, its place is kept. */
const Subscription = styled('div')({ '&[data-unknown]': { visibility: 'hidden' } })

interface PostHeaderButtonsProps {
  withText: boolean
}

/** What can be done with the post around. */
export function PostHeaderButtons({ withText }: PostHeaderButtonsProps) {
  const { post, isRead, isScheduledPost } = usePostContextState(({ saved, mode, isScheduledPost }) => ({
    post: saved,
    isRead: mode === ModeTypes.view,
    isScheduledPost,
  }))
  const isAllowedToEdit = useIsAllowedToEdit()
  const { setVisible } = useVisibilityContext()

  if (!isRead)
    return (
      <Row>
        <LeaveEditButton />
      </Row>
    )
  if (!post) return null
  if (isScheduledPost) return <ScheduledPostHeader />
  return (
    <Row>
      <PostMoreButton post={post} />
      {isAllowedToEdit && !post.archived && <EditButton withText={withText} />}
      {!post.archived && (
        <Subscription data-unknown={'cached' in post || undefined}>
          <PostSubscribeButton
            postId={post.id}
            subscribed={!!post.subscribed}
            withText={withText}
            onVisibility={(isVisible) => setVisible(!isVisible)}
          />
        </Subscription>
      )}
    </Row>
  )
}
