/*
 * Shows the time of a list's last load, looked up in the refetch context under the key made of
 * type and room. Notifications have no entry there, so they show the time of rendering.
 */
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { Translate } from '~/_translate/Translate'
import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { type PostListType, postListKey } from '~/graphql/hooks/posts/query/usePostList'

/** Keeps its height while the list is out of date, or the rows would jump. */
const Label = styled(T7)(({ theme: { color } }) => ({
  minHeight: '1rem',
  padding: '0.5rem 0',
  textAlign: 'right',
  color: color.neutral[500],
}))

interface UpdatedListLabelProps {
  type: PostListType | 'notifications'
  roomId?: number | string
}

/** When the list was last loaded. */
export function UpdatedListLabel({ type, roomId }: UpdatedListLabelProps) {
  const lists = usePostListRefetchContext()
  // Whole seconds, so 5500 ms become 5.
  const now = Math.floor(Date.now() / 1000)
  const isKnown = lists && type !== 'notifications'
  // Without the context it is the current time too; a list without a status yet leaves the time
  // undefined.
  const time = isKnown ? lists.getPostListRefetchStatus({ key: postListKey({ type, id: roomId }) })?.timestamp : now
  const text = useFormatTimestamp(time, 'h:mm A')
  return (
    <Label>
      {text && (
        <>
          <Translate id="updated" /> {text}
        </>
      )}
    </Label>
  )
}
