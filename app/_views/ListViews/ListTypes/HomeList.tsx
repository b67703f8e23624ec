/*
 * Shows the home feed below a text filter and an unread switch, each of which goes while the other
 * is in use. Typed text changes the box at once but reaches the address and the list only after a
 * pause. Two subscriptions pass their reloads on to PostList, so that it learns of published posts
 * and of posts marked as read.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useDebounce } from 'kits/react-tools/useDebounce'
import { useState } from 'react'
import { FilterInput } from '~/_components/FilterField/FilterInput'
import { useUpdateSearchParams } from '~/_helpers/location/useUpdateSearchParams'
import { UnreadControls } from '~/_views/ListViews/ListFilterComponents'
import {
  useAllPostsReadHomefeedSubscriptions,
  usePostPublishedInHomefeedSubscription,
} from '~/graphql/hooks/posts/postsHooksIndex'
import { HomeFeedApps } from '~/plugins/HomeFeedApps/HomeFeedApps'
import { Filters, ListContent } from './ListContent'
import { PostList } from './PostList/PostList'
import { useUnreadFilter } from './useUnreadFilter'

/** The home feed with its filters. */
export function HomeList() {
  const { update } = useUpdateSearchParams()
  const { showUnread, onUnreadChange } = useUnreadFilter()
  // Follows each key press, while keyword below holds what the list is really filtered by.
  const [text, setText] = useState('')
  const [keyword, setKeyword] = useState('')
  const filter = (wanted: string) => {
    update({ key: 'q', value: wanted })
    setKeyword(wanted)
  }
  // Pressing h, a and r in quick succession filters once, for “har”, 800 ms after the last key.
  const filterLater = useDebounce(filter, 800)
  const handleType = (typed: string) => {
    setText(typed)
    // Has to come before the flush, which runs the call that is waiting: here the one with the
    // emptied text.
    filterLater(typed)
    if (!typed) filterLater.flush() // all posts are wanted again: there is nothing more to wait for
  }
  const handleUnreadChange = (isOn: boolean) => {
    // This state outlives the box, which would otherwise come back with the old text above a list
    // that isn't filtered by it.
    setText('')
    filterLater.cancel() // the box goes: what is still waiting in it would filter the list with nothing to undo it
    onUnreadChange(isOn)
  }

  const published = usePostPublishedInHomefeedSubscription()
  const allRead = useAllPostsReadHomefeedSubscriptions()
  return (
    <ErrorBoundary>
      <ListContent>
        <HomeFeedApps />
        <Filters>
          {!showUnread && <FilterInput value={text} onChange={handleType} />}
          {!keyword && <UnreadControls showUnread={showUnread} onUnreadChange={handleUnreadChange} />}
        </Filters>
        <PostList
          type="home"
          searchValue={keyword}
          showUnread={showUnread}
          padded
          reloads={published.reloads}
          allRead={allRead.reloads}
        />
      </ListContent>
    </ErrorBoundary>
  )
}
