import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { Input } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { type ComponentProps, memo, useDeferredValue, useState } from 'react'
import { InfiniteScroll } from '~/_components/InfiniteScroll/InfiniteScroll'
import { Hits } from '~/_components/PagedList/Hits'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useRooms } from '~/graphql/hooks/rooms/query/useRooms'
import { RoomSettingRow } from './RoomSettingRow'

type Room = ComponentProps<typeof RoomSettingRow>['room']

/** So many rows more are drawn each time that the end of the list comes near. */
const ROWS = 20

/** Some members are in hundreds of rooms. What they type shows before the rows have followed it. */
const FoundRooms = memo(function FoundRooms({ rooms, search }: { rooms: Room[]; search: string }) {
  const [drawn, setDrawn] = useState(ROWS)
  const found = rooms.filter(({ name }) => name?.toLowerCase().includes(search) ?? !search)
  return (
    <Hits filter={search} entries={found}>
      <InfiniteScroll
        data={found.slice(0, drawn)}
        noResultsText={<Translate id={search ? 'no_results_found' : 'no_rooms_found'} />}
        hasMore={drawn < found.length}
        fetchMore={async () => setDrawn(drawn + ROWS)}
        listItemComponent={(room) => <RoomSettingRow key={room.id} room={room} />}
      />
    </Hits>
  )
})

/** The rooms of the signed-in member, each with whether the home feed shows its posts. */
export function HomefeedRoomSettings() {
  const { loading, error, data: rooms, refetch } = useRooms('publicPrivate', 'cache-and-network')
  const failedRead = useTryAgain(error, refetch)
  const [search, setSearch] = useState('')
  const placeholder = useTranslate({ id: 'find_rooms_in_list' })
  const loaderText = useTranslate({ id: 'loading_homefeed_room_settings' })
  const searchOfRows = useDeferredValue(search)

  if (!rooms.length && failedRead.failure) return <FailedRead {...failedRead} />
  if (!rooms.length && loading) return <Loader size={40} isRelative text={`${loaderText}...`} />
  return (
    <>
      <Input
        padded
        label={<Translate id="display_posts_in_homefeed_from_rooms" />}
        placeholder={placeholder}
        leftAdornment={<Icon icon={faMagnifyingGlass} />}
        onChange={({ target }) => setSearch(target.value.toLowerCase())}
      />
      <FoundRooms rooms={rooms} search={searchOfRows} />
    </>
  )
}
