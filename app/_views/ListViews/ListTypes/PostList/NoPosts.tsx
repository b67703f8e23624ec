/*
 * Chooses what an empty list of posts says, and whether it offers to write one. A search or a
 * filter for unread posts explains the emptiness by itself, so these return early and without a
 * button. Otherwise the type of the list picks the phrase, and the button joins it for the types
 * that the member's own writing fills. The button opens the right drawer with the kind of post
 * that fits the list.
 */
import { faPenToSquare } from '@fortawesome/free-solid-svg-icons/faPenToSquare'
import { Button } from 'kits/buttons/buttonIndex'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PostType } from '~/_components/Post/PostType'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Translate } from '~/_translate/Translate'
import type { PostListArguments, PostListType } from '~/graphql/hooks/posts/query/usePostList'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { RightDrawerType } from '~/navigation/RightDrawerType'

/** What is missing, by phrase id and default text. */
const missing: Partial<Record<PostListType, [labelId: string, defaultText: string]>> = {
  archived: ['no_archived_posts', 'No archived posts'],
  bookmarks: ['no_bookmarks', 'No bookmarks yet: the menu of a post sets them'],
  drafts: ['no_drafts', 'No drafts'],
  featuredPosts: ['no_featured_posts', 'No featured posts yet'],
  privatePosts: ['no_private_posts', 'No private posts yet'],
  scheduledPostDrafts: ['no_scheduled_posts', 'No scheduled posts'],
}
/**
 * Stands in for types without a phrase of their own, such as `home` and `rooms`.
 */
const anyPosts = ['no_posts', 'No posts yet'] as const

/** Those that fill with what the member writes. */
const written: readonly PostListType[] = ['home', 'rooms', 'drafts', 'privatePosts']

function NewPostButton({ type }: { type: PostType }) {
  // Called while rendering, with what it returns as the click handler; without a drawer context
  // the handler is undefined.
  const toggleRightDrawer = useDrawerContext()?.toggleRightDrawer
  return (
    // hidden from whoever may not write in the header either
    <ShowHideWrapper id="nav-add-post">
      <Button
        tertiary
        withBorder
        width="fit-content"
        leftIcon={faPenToSquare}
        text={<Translate id="new_post" defaultText="New post" />}
        onClick={toggleRightDrawer?.({ open: true, type: RightDrawerType.addPost, drawerProps: { type } })}
      />
    </ShowHideWrapper>
  )
}

/**
 * Left out, `mayWrite` counts as true, so a caller has to pass false to keep the button away.
 */
interface NoPostsProps extends Pick<PostListArguments, 'type' | 'searchValue' | 'showUnread'> {
  /** The member may post there. */
  mayWrite?: boolean
}

/** Says why a list of posts is empty, and offers to write the first. */
export function NoPosts({ type, searchValue, showUnread, mayWrite = true }: NoPostsProps) {
  // The search goes first: with a search and the unread filter both set, the message is that of
  // the search.
  if (searchValue) return <NoItemsInList />
  if (showUnread) return <NoItemsInList labelId="no_unread_posts" defaultText="No unread posts" />
  const [labelId, defaultText] = missing[type] ?? anyPosts
  // `drafts` gives "No drafts" and a button for a regular post, `privatePosts` one for a private
  // post, and `bookmarks` its phrase alone, whatever `mayWrite` says.
  return (
    <NoItemsInList {...{ labelId, defaultText }}>
      {mayWrite && written.includes(type) && (
        <NewPostButton type={type === 'privatePosts' ? PostType.Private : PostType.Regular} />
      )}
    </NoItemsInList>
  )
}
