/*
 * Shows the author's picture and name beside the times of the post, all taken from the post
 * context. Before there is a post, a user icon and two grey lines hold the place in the same
 * layout, so that little moves when the text comes.
 */
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import { Icon } from 'kits/icons/iconIndex'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ProfileIcon } from '~/_components/User/ProfileIcon'
import { PostTimestamps } from './PostTimestamps'
import { UserDisplayName } from './UserDisplayName'

// in a row with buttons that don't fit beside it, it has the row for itself
const Row = styled('div')({ display: 'flex', flex: '1 1 10rem', alignItems: 'center', gap: '0.5rem', minWidth: 0 })
/**
 * Without `minWidth: 0` a long name would keep the column as wide as its text and push it out of
 * the row.
 */
const Lines = styled('div')({ display: 'grid', gap: '0.125rem', minWidth: 0 })

/** Who has written the post, and when. */
export function PostAuthor() {
  const { hasPost, user, createdTimestamp, editedTimestamp } = usePostContextState(({ saved }) => ({
    hasPost: !!saved,
    user: saved?.user,
    createdTimestamp: saved?.createdTimestamp,
    editedTimestamp: saved?.editedTimestamp,
  }))
  const { color } = useTheme()
  if (!hasPost)
    return (
      <Row>
        <Icon icon={faUser} color={color.primary} />
        <Lines>
          <ContentLoader height="0.875rem" width="10rem" />
          <ContentLoader height="0.75rem" width="13rem" />
        </Lines>
      </Row>
    )
  // A post can come without a user: picture and name are left out then, and the times still show.
  return (
    <Row>
      {user && <ProfileIcon user={user} size={40} />}
      <Lines>
        {user && <UserDisplayName user={user} />}
        <PostTimestamps createdTimestamp={createdTimestamp} editedTimestamp={editedTimestamp} />
      </Lines>
    </Row>
  )
}
