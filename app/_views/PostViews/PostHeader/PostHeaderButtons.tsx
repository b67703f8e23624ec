/*
 * Chooses what stands at the end of the header's top row, by the mode and the state of the post.
 * Outside the view mode that is the way out of the edit, for a scheduled post its time, and
 * otherwise the menu, the edit button and the subscription. An archived post keeps the menu alone.
 */
import { screenOnly, styled } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { useIsAllowedToEdit } from '~/_components/Post/useIsAllowedToEdit'
import { useVisibilityContext } from '../PostDetails/ActionButtonsVisibilityContext'
import { EditButton } from '../PostEditing/EditButton'
import { LeaveEditButton } from '../PostEditing/LeaveEditButton'
import { UnfinishedEdit } from '../PostEditing/UnfinishedEdit'
import { PostMoreButton } from './PostMoreButton'
import { PostSubscribeButton } from './PostSubscribeButton'
import { ScheduledPostHeader } from './ScheduledPostHeader'

const Row = styled('div')({
  display: 'grid',
  gridAutoFlow: 'column',
  alignItems: 'center',
  gap: '0.5rem',
  marginLeft: 'auto',
  ...screenOnly,
})
/** Keeps the place of what needs the whole post, whose list doesn't tell whether the member is subscribed. */
const Waiting = styled('div')({ '&[data-waiting]': { visibility: 'hidden' } })

/**
 * The menu takes the whole saved post, while the row below selects a few of its values.
 */
function MoreActions() {
  const post = usePostContextState(({ saved }) => saved)
  return post && <PostMoreButton post={post} />
}

interface PostHeaderButtonsProps {
  withText: boolean
}

/** What can be done with the post around. */
export function PostHeaderButtons({ withText }: PostHeaderButtonsProps) {
  // `cached` isn't turned into a boolean like its neighbours: a false would be written as
  // data-waiting="false", which the selector of `Waiting` matches just as well.
  const { postId, subscribed, isArchived, isWaiting, isRead, isScheduledPost } = usePostContextState(
    ({ saved, mode, isScheduledPost }) => ({
      postId: saved?.id,
      subscribed: !!saved?.subscribed,
      isArchived: !!saved?.archived,
      isWaiting: saved?.cached,
      isRead: mode === ModeTypes.view,
      isScheduledPost,
    }),
  )
  const isAllowedToEdit = useIsAllowedToEdit()
  // Gets the opposite of what the subscribe button reports: true once that has scrolled out of
  // view. An archived post has no such button, so nothing is reported from here.
  const { setVisible } = useVisibilityContext()

  // Asked before the test for a saved post, so an edit can be left even where nothing is saved
  // yet.
  if (!isRead)
    return (
      <Row>
        <LeaveEditButton />
      </Row>
    )
  if (!postId) return null
  if (isScheduledPost) return <ScheduledPostHeader />
  return (
    <Row>
      <Waiting data-waiting={isWaiting}>
        <MoreActions />
      </Waiting>
      {isAllowedToEdit && !isArchived && (
        <>
          <EditButton withText={withText} />
          <UnfinishedEdit />
        </>
      )}
      {!isArchived && (
        <Waiting data-waiting={isWaiting}>
          <PostSubscribeButton
            postId={postId}
            subscribed={subscribed}
            withText={withText}
            onVisibility={(isVisible) => setVisible(!isVisible)}
          />
        </Waiting>
      )}
    </Row>
  )
}
