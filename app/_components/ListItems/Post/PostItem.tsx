/*
 * Lays out the row of a post: the parts of the post go to `PostBase`, and its type, status and
 * schedule go to the footer below. The list decides whether the row is read, selected or
 * clickable, and a click hands the post back through `onOpen`. As the row is memoized, it is drawn
 * again when one of these properties is another value than before, or when the app's settings
 * change.
 */
import { UserAvatar } from 'kits/content/UserAvatar'
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { memo } from 'react'
import { Translate } from '~/_translate/Translate'
import type { ListedPost } from '~/graphql/gql/src/posts/fragments/postListFields'
import { ListItem } from '~/navigation/SplitPane'
import { PostBase } from '../Base/PostBase'
import { BookmarkFeaturedIcon } from './BookmarkFeaturedIcon'
import { CommentIcon } from './CommentIcon'
import { FooterSection } from './FooterSection/FooterSection'
import { Timestamp } from './Timestamp'
import type { OpenPost } from './useOpenPost'

export interface PostItemProps {
  post: ListedPost
  /**
   * Given by the list and used instead of `post.read`, since a list can also count posts that were
   * opened here a moment ago.
   */
  read: boolean
  selected: boolean
  clickable?: boolean
  /**
   * Should stay the same function between renders: a new one would defeat the memo and draw all
   * rows of the list.
   */
  onOpen: OpenPost
}

/** The row of a post. Lists hold hundreds: what it shows comes by its properties, so that only changed rows are drawn. */
export const PostItem = memo(function PostItem({ post, read, selected, clickable = true, onOpen }: PostItemProps) {
  // The default covers a missing setting, not null.
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  const { content, room, folder, user, totalComments } = post
  // A speaker's row hides the room and shows the company in its place.
  const isSpeaker = post.type === 'speaker'
  // A cover wins over the room's icon, and `svgIcon` is then null so that the two don't compete.
  // The time is that of the last comment; with `||`, a 0 there falls back to the creation time
  // just as null does.
  return (
    <ListItem clickable={clickable} selected={selected} onClick={(event) => onOpen(post, event)}>
      <PostBase
        cover={
          <IconImageSvgPreview
            size={128}
            border="square"
            src={content?.coverUrl || room?.iconUrl}
            svgIcon={content?.coverUrl ? null : room?.svgIcon}
          />
        }
        sectionLabel={
          post.isPrivate ? (
            <Translate id="private_post" defaultText="Private post" />
          ) : (
            [room?.name, folder?.name].filter(Boolean).join(' >> ')
          )
        }
        title={content?.title ?? ''}
        bookmarkedFeatureIcon={
          (post.bookmarked || post.featured) && (
            <BookmarkFeaturedIcon bookmarked={post.bookmarked} featured={post.featured} selected={selected} />
          )
        }
        userAvatar={<UserAvatar user={user ?? {}} size={25} cdnUrl={cdnUrl} />}
        displayName={user?.displayName}
        commentIcon={<CommentIcon commentCount={totalComments} isRead={read} />}
        timestamp={<Timestamp timestamp={post.lastCommentTimestamp || post.createdTimestamp} />}
        read={read}
        selected={selected}
        archived={!!post.archived}
        hideRoomInfo={isSpeaker}
        optionalRowText={isSpeaker ? post.typeSpecificProps?.company : undefined}
      />
      <FooterSection
        type={post.type}
        typeSpecificProps={post.typeSpecificProps}
        scheduledDraft={post.scheduledDraft}
        scheduledTime={post.scheduledTime}
      />
    </ListItem>
  )
})
