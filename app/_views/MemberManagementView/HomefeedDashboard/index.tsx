import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { Input } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { styled, TextBody } from 'kits/settings-theme/themeIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useDeferredValue, useEffect, useState } from 'react'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { DashboardPageType, Header } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { PageCard } from '~/_views/RoomViews/DashbboardPages/Pages/PageCard'
import { useAllRooms } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { RoomTable } from './RoomTable'

const Above = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', padding: '1rem' })

/** What holds for everybody's home feed, room by room: whether it shows the posts, and whether members may change that. */
export default function HomefeedDashboard() {
  const { data: rooms, isHeld, ...read } = useAllRooms('publicPrivate', 'cache-and-network')
  const failedRead = useMissingRead(isHeld, read)
  const { enqueueError } = useErrorSnackbar()
  const [search, setSearch] = useState('')
  const placeholder = useTranslate({ id: 'find_rooms_in_list' })
  const wanted = useDeferredValue(search) // typing goes first
  const found = wanted ? rooms.filter(({ name }) => name?.toLowerCase().includes(wanted)) : rooms

  const { error } = read
  useEffect(() => {
    if (error && isHeld) enqueueError(error)
  }, [error, isHeld, enqueueError])

  const drawRooms = () => {
    if (failedRead.failure)
      return (
        <Above>
          <FailedRead {...failedRead} />
        </Above>
      )
    if (!isHeld) return <Loader size={40} isRelative />
    return (
      <>
        <RoomTable rooms={found} />
        {!found.length && <NoItemsInList labelId={rooms.length ? 'no_results_found' : 'no_rooms'} />}
      </>
    )
  }
  return (
    <PageCard padded>
      <Header
        type={DashboardPageType.homefeed}
        label={<Translate id="global_homefeed_settings" />}
        iconShape="square"
        fullScreen
      />
      <Above>
        <Input
          aria-label={placeholder}
          placeholder={placeholder}
          leftAdornment={<Icon icon={faMagnifyingGlass} />}
          onChange={({ target }) => setSearch(target.value.toLowerCase())}
        />
        <TextBody>
          <Translate id="homefeed_dashboard_blurb" />
        </TextBody>
      </Above>
      {drawRooms()}
    </PageCard>
  )
}
