/*
 * Reads the rooms, narrows them by the search text and passes the result to the table. A list that
 * is held wins over everything else, so a later failed read doesn't take it away. Without one, the
 * page shows the failure if there is any, and the loader otherwise.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { styled, TextBody } from 'kits/settings-theme/themeIndex'
import { useDeferredValue, useState } from 'react'
import { FilterInput } from '~/_components/FilterField/FilterInput'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { Hits } from '~/_components/PagedList/Hits'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { DashboardPageType, Header } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { PageCard } from '~/_views/RoomViews/DashbboardPages/Pages/PageCard'
import { useAllRooms } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { RoomTable } from './RoomTable'

const Above = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', padding: '1rem 0.5rem' })

/** What holds for everybody's home feed, room by room: whether it shows the posts, and whether members may change that. */
export default function HomefeedDashboard() {
  // This policy shows rooms that are in the cache at once and still asks the server on a new
  // visit.
  const { data: rooms, isHeld, ...read } = useAllRooms('publicPrivate', 'cache-and-network')
  const failedRead = useMissingRead(isHeld, read)
  const [search, setSearch] = useState('')
  const wanted = useDeferredValue(search).toLowerCase() // typing goes first
  // "GALL" is lowered to "gall" and finds "Galley". The text is not trimmed, so a blank has to
  // match as well. An empty search returns the rooms array itself; a room without a name is found
  // only then.
  const found = wanted ? rooms.filter(({ name }) => name?.toLowerCase().includes(wanted)) : rooms

  // Inside the held list, an empty result has two phrases: one for a search without hits, one for
  // a tenant without rooms.
  return (
    <PageCard padded>
      <Header
        type={DashboardPageType.homefeed}
        label={<Translate id="global_homefeed_settings" />}
        iconShape="square"
        fullScreen
      />
      <Above>
        <FilterInput labelId="find_rooms_in_list" value={search} onChange={setSearch} />
        <TextBody>
          <Translate id="homefeed_dashboard_blurb" />
        </TextBody>
      </Above>
      {isHeld ? (
        <Hits filter={search} entries={found}>
          <RoomTable rooms={found} />
          {!found.length && <NoItemsInList labelId={rooms.length ? 'no_results_found' : 'no_rooms_found'} />}
        </Hits>
      ) : failedRead.failure ? (
        <Above>
          <FailedRead {...failedRead} />
        </Above>
      ) : (
        <Loader size={40} isRelative />
      )}
    </PageCard>
  )
}
