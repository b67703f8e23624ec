import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Icon } from 'kits/icons/iconIndex'
import { useDebounce } from 'kits/react-tools/useDebounce'
import { useRef, useState } from 'react'
import { useUpdateSearchParams } from '~/_helpers/location/useUpdateSearchParams'
import { FilterInput, UnreadControls } from '~/_views/ListViews/ListFilterComponents'
import {
  useAllPostsReadHomefeedSubscriptions,
  usePostPublishedInHomefeedSubscription,
} from '~/graphql/hooks/posts/postsHooksIndex'
import { Filters, ListContent } from './ListContent'
import { PostList } from './PostList/PostList'
import { useUnreadFilter } from './useUnreadFilter'

/** The home feed with its filters. */
export function HomeList() {
  const { update } = useUpdateSearchParams()
  const { showUnread, onUnreadChange } = useUnreadFilter()
  const [text, setText] = useState('')
  const [keyword, setKeyword] = useState('')
  const filter = (wanted: string) => {
    update({ key: 'q', value: wanted })
    setKeyword(wanted)
  }
  const filterLater = useDebounce(filter, 800)
  const field = useRef<HTMLInputElement>(null)
  const dropText = () => {
    setText('')
    filterLater.cancel()
  }
  const handleClear = () => {
    dropText()
    filter('')
    field.current?.focus() // the button goes, and the focus with it
  }
  const handleUnreadChange = (isOn: boolean) => {
    dropText() // the box goes: what is still waiting in it would filter the list with nothing to undo it
    onUnreadChange(isOn)
  }

  const published = usePostPublishedInHomefeedSubscription()
  const allRead = useAllPostsReadHomefeedSubscriptions()
  return (
    <ErrorBoundary>
      <ListContent>
        <Filters>
          {!showUnread && (
            <FilterInput
              inputRef={field}
              value={text}
              onChange={(typed) => {
                setText(typed)
                filterLater(typed)
              }}
              rightAdornment={text && <Icon icon={faXmark} label="Clear" size={2.5} onClick={handleClear} />}
            />
          )}
          {!keyword && <UnreadControls showUnread={showUnread} onUnreadChange={handleUnreadChange} />}
        </Filters>
        <PostList
          type="home"
          searchValue={keyword}
          showUnread={showUnread}
          padded
          reloads={published.reloads + allRead.reloads}
        />
      </ListContent>
    </ErrorBoundary>
  )
}
