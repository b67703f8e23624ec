/*
 * Lays out list rows for notifications, rooms, members, placeholders, filter chips and saved
 * searches side by side. Most of the data is fixed in constants at module level, while the first
 * room and the member list come from hooks and appear once those have answered. The chips report
 * to one piece of state, which is printed below them, so that a click has a visible effect.
 */
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import type { ListedNotification } from '~/_components/ListItems/Notification/ListedNotification'
import { NotificationRows } from '~/_components/ListItems/Notification/NotificationRows'
import { PostPlaceholder } from '~/_components/ListItems/Placeholder/PostPlaceholder'
import { RoomRows } from '~/_components/ListItems/Room/RoomRows'
import { SharedRoomList } from '~/_components/ListItems/Room/SharedRoomList'
import { SavedSearchItem } from '~/_components/ListItems/SavedSearch/SavedSearchItem'
import { UserItem } from '~/_components/ListItems/User/UserItem'
import { UserRows } from '~/_components/ListItems/User/UserRows'
import { ChipRow } from '~/_components/Search/FilterChips/Chip'
import { FieldChip } from '~/_components/Search/FilterChips/FieldChip'
import { KeywordBase } from '~/_components/Search/FilterChips/KeywordBase'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useUserList } from '~/graphql/hooks/user/query/useUserList'
import { Section } from '../Section'

/**
 * The inner `min` lets a column shrink below 22rem when the container itself is narrower, which
 * would otherwise overflow. In a container of 50rem two columns fit (22 + 1 + 22 = 45, a third
 * would need 68), and `1fr` stretches each to 24.5rem.
 */
const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(min(22rem, 100%), 1fr))',
  gap: '1rem',
  alignItems: 'start',
})
const Pane = styled('div')(({ theme }) => ({ padding: '0.5rem', background: theme.color.neutral[50] }))

const Chips = styled(ChipRow)({ marginBottom: '0.5rem' })

/**
 * Base of the other notifications, which spread it and override what differs. A field added here
 * reaches all of them.
 */
const plain: ListedNotification = {
  __typename: 'Notification',
  id: 1,
  title: 'New winter timetable for the northern lines',
  room: { __typename: 'Room', id: 1, name: 'Harbour news' },
  folder: { __typename: 'Folder', name: 'Announcements' },
  user: { __typename: 'User', id: 2, avatarSrc: null, displayName: 'Dina Berg' },
  type: 'subscribed_loop',
  thumbnailUrl: null,
  read: false,
  reason: 'Dina Berg posted in Harbour news',
  timestamp: 1,
  message: null,
}
/**
 * The first three entries share id 1 and the first and third are the same object, so an id does
 * not identify an entry in this list. The `system` entry sets room, folder and user to null, which
 * makes it the case without a sender or place.
 */
const notifications: ListedNotification[] = [
  plain,
  { ...plain, type: 'like', reason: 'Dina Berg likes your post', read: true },
  plain,
  { ...plain, id: 2, type: 'chat', message: 'Can you take my shift on Friday?', reason: 'Dina Berg wrote to you' },
  {
    ...plain,
    id: 3,
    type: 'system',
    title: 'Your export is ready',
    room: null,
    folder: null,
    user: null,
    reason: 'You asked for it',
  },
]

function Rooms() {
  // Nothing is drawn until the room has an id. The id is then written once more after the spread,
  // because the check narrows `first.id` alone and not the type of the whole object. The second
  // room has just an id and a name, the least that is passed here.
  const { data: first } = useRoom({ roomId: 1 })
  return first.id ? (
    <RoomRows
      rooms={[
        { ...first, id: first.id },
        { id: 99, name: 'A room without an icon' },
      ]}
    />
  ) : null
}

const dina = { id: 2, displayName: 'Dina Berg', email: 'dina.berg@nordlicht.example' }

/**
 * `params` holds the search as a query string, and `typeSpecificProps` holds readable values for
 * it. Both are written by hand, so a change to one has to be repeated in the other. Several
 * members are joined by two bars in both: `1 || 2` with spaces in the string, `Ada||Ben` without.
 */
const savedSearch = {
  name: 'Timetables of this winter',
  params: 'form_id_i=1&q=timetable winter&adv_members=1 || 2&adv_sort_relevance=1&',
  typeSpecificProps: {
    keyword: 'timetable winter',
    selectedForm: 'Discussion',
    Members: 'Ada||Ben',
    'Include archived posts': '',
    'Sort by': 'Relevance',
  },
}

export function MemberRowsSection() {
  // The empty default keeps `slice` working before the list has arrived; after that, four members
  // at most are shown.
  const { userList = [] } = useUserList({ id: 1 })
  // The keyword chip stores a fixed word, whereas the field chips get `setLast` itself, so the
  // argument they call it with becomes the printed text.
  const [last, setLast] = useState('')
  return (
    <Section title="Rows of notifications, rooms and members" isWide>
      <Columns>
        <Pane>
          <NotificationRows notifications={notifications} />
        </Pane>
        <Pane>
          <Rooms />
          <UserRows users={userList.slice(0, 4)} roomId={1} />
          <UserItem user={{ ...dina, disabled: true, isRoomAdmin: true }} selected clickable={false} />
          <UserItem user={{ ...dina, email: null, external: true }} clickable={false} />
          <PostPlaceholder />
        </Pane>
        <Pane>
          <Chips>
            <KeywordBase keyword="winter%20timetable" onClick={() => setLast('keyword')} />
            <FieldChip name="id" label="Unique id" value="winter-timetable" hideRemove />
            <FieldChip name="form" label="Type" value="Discussion" secondary onClick={setLast} />
            <FieldChip name="members" label="Members" value="Ada||Ben|Eva" onClick={setLast} />
          </Chips>
          <T6 as="output">{last}</T6>
          <SavedSearchItem search={savedSearch} />
          <SavedSearchItem search={{ name: 'All posts' }} />
        </Pane>
        <Pane>
          <SharedRoomList userId={1} />
        </Pane>
      </Columns>
    </Section>
  )
}
