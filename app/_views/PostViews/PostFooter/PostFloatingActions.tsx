/*
 * Floats a post's main actions over its lower corner while the header's own buttons are out of
 * sight. The visibility context decides whether the bar is inert, and the post context whether
 * there is a bar at all. The actions are first rendered when the bar is first needed and stay
 * mounted afterwards, so that it can fade in both directions. The bar also makes room at the end
 * of the scrolling page.
 */
import { faComment } from '@fortawesome/free-solid-svg-icons/faComment'
import { findScroller } from 'kits/react-tools/findScroller'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { IconButton } from '~/_components/Buttons/IconButton'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes, type SavedPost } from '~/_components/Post/PostContext/types'
import { useIsAllowedToEdit } from '~/_components/Post/useIsAllowedToEdit'
import { useTranslate } from '~/_translate/useTranslate'
import { useCommentsNavigation } from '../Comments/CommentsNavigationContext'
import { useVisibilityContext } from '../PostDetails/ActionButtonsVisibilityContext'
import { EditButton } from '../PostEditing/EditButton'
import { PostSubscribeButton } from '../PostHeader/PostSubscribeButton'
import { PostMenuButton } from '../postActionHooks/PostMenuButton'
import { useFloatingMenuItems } from '../postActionHooks/useFloatingMenuItems'
import { shareIcon } from '../postActionHooks/usePostActionHookMenuItems'
import { useSharePost } from '../postActionHooks/useSharePost'
import { FloatingBar } from './FloatingBar'

/**
 * The row casts one shadow for its buttons and rounds only its outer corners. With three buttons
 * the middle one has none, and without the comment button the second becomes the last and gets the
 * right ones. This reaches direct children only: a button inside a wrapper would keep its own
 * shadow and corners.
 */
const Joined = styled('div')(({ theme: { shadow, shape } }) => ({
  display: 'flex',
  borderRadius: shape.borderRadius,
  boxShadow: shadow.medium,
  '& > button': { boxShadow: 'none' },
  '& > button:not(:first-of-type)': { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  '& > button:not(:last-of-type)': { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
}))
/** The button on it has no background of its own. */
const Ground = styled('div')(({ theme: { color, shadow, shape } }) => ({
  borderRadius: shape.borderRadius,
  background: color.white,
  boxShadow: shadow.medium,
}))

function Actions({ post }: { post: SavedPost }) {
  const { createPrivateMessageWithShareLink } = useSharePost({ post })
  const { scrollIntoView } = useCommentsNavigation()
  const isAllowedToEdit = useIsAllowedToEdit()
  const commentLabel = useTranslate({ id: 'comment', defaultText: 'Comment' })
  return (
    <>
      <Joined>
        <PostMenuButton secondary post={post} useItems={useFloatingMenuItems} />
        <IconButton secondary label="Share post" rightIcon={shareIcon} onClick={createPrivateMessageWithShareLink} />
        {!post.prohibitComments && (
          <IconButton secondary label={commentLabel} rightIcon={faComment} onClick={scrollIntoView} />
        )}
      </Joined>
      {isAllowedToEdit && <EditButton withText={false} />}
      {!post.subscribed && (
        <Ground>
          <PostSubscribeButton postId={post.id} subscribed={false} withText={false} />
        </Ground>
      )}
    </>
  )
}

/**
 * Whatever gets the focus comes out from behind the bar, be it by the step that brings that up. Buttons that end a comment ask
 * for more room.
 */
function BarWithRoom({ isHidden, children }: { isHidden: boolean; children: ReactNode }) {
  const bar = useRef<HTMLDivElement>(null)
  // Runs once, after mounting, when the ref is set. An inline padding that the page already has is
  // kept, because `||=` writes only over an empty one.
  useEffect(() => {
    const page = findScroller(bar.current!) // looked for while nothing has to be laid out
    if (page) page.style.scrollPaddingBottom ||= '3.5rem'
  }, [])
  return (
    <FloatingBar ref={bar} inert={isHidden}>
      {children}
    </FloatingBar>
  )
}

/** Stands in for the header's buttons while they are scrolled away. Until they first are, it is empty. */
export function PostFloatingActions() {
  const { visible } = useVisibilityContext()
  const [hasBeenVisible, setHasBeenVisible] = useState(visible)
  // Setting state while rendering makes React render again at once, before the children. The
  // condition ends that after one round, and nothing sets the state back to false.
  if (visible && !hasBeenVisible) setHasBeenVisible(true)
  // Any mode but view gives null and takes the bar away. `hasBeenVisible` lives up here and
  // outlasts that, so the actions are back at once after an edit.
  const post = usePostContextState(({ mode, saved }) => (mode === ModeTypes.view ? saved : null))
  if (!post || 'cached' in post || post.archived) return null
  return <BarWithRoom isHidden={!visible}>{hasBeenVisible && <Actions post={post} />}</BarWithRoom>
}
