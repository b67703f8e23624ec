import { Loader } from 'kits/loaders/loaderIndex'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { useSubscriptions } from '~/graphql/hooks/subscriptions/subscriptionsHooksIndex'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { SettingsColumn } from '../SettingsTab'
import { Header } from './Header'
import { MemberSubscriptions } from './MemberSubscriptions'
import { RoomSubscriptions } from './RoomSubscriptions'
import { SearchSubscriptions } from './SearchSubscriptions'

/** The searches, rooms and members that a member follows, each with a way to end that. */
export function SubscriptionsSettings({ user: { id: userId } }: { user: MemberProfile }) {
  const { data, loading, error, refetch } = useSubscriptions({ userId })
  const failedRead = useTryAgain(error, refetch)
  if (loading && !data && !failedRead.failure) return <Loader size={50} isRelative />
  const { savedSearches = [], rooms = [], users = [] } = data ?? {}
  return (
    <SettingsColumn>
      <Header />
      <FailedRead {...failedRead} />
      {savedSearches.length > 0 && <SearchSubscriptions userId={userId} searchSubsciptions={savedSearches} />}
      {rooms.length > 0 && <RoomSubscriptions userId={userId} roomSubscriptions={rooms} />}
      {users.length > 0 && <MemberSubscriptions userId={userId} memberSubscriptions={users} />}
    </SettingsColumn>
  )
}
