/*
 * Puts the form for a new entry above the list of those that exist already. Entries win over a
 * failure, so a list that is there stays when a later read fails; without one, either the failure
 * or a loader shows. Deleted entries are still handed to their items, and the note about an empty
 * list joins them once all are deleted. It also shows for an empty array, of which every() is
 * true.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { PageCard } from '~/_views/RoomViews/DashbboardPages/Pages/PageCard'
import { useBlacklist } from '~/graphql/hooks/blacklist/blacklistHooksIndex'
import { AddToBlacklist } from './AddToBlacklist'
import { BlacklistItem } from './BlacklistItem'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', padding: '1rem' })
const List = styled('ul')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  margin: 0,
  padding: 0,
})

/** Who is kept from writing to the tenant by e-mail: single addresses and whole domains. */
export function InboundBlacklist() {
  const { data: entries, ...read } = useBlacklist()
  // An empty array is truthy and so counts as an answer; only absent entries are a missing read.
  const failedRead = useMissingRead(!!entries, read)
  return (
    <PageCard padded>
      <Column>
        <AddToBlacklist />
        {entries ? (
          <List tabIndex={-1}>
            {entries.map((item) => (
              <BlacklistItem key={item.id} item={item} />
            ))}
          </List>
        ) : failedRead.failure ? (
          <FailedRead {...failedRead} />
        ) : (
          <Loader size={60} isRelative />
        )}
        {entries?.every(({ deleted }) => deleted) && (
          <NoItemsInList labelId="no_blocked_senders" defaultText="No blocked senders yet" />
        )}
      </Column>
    </PageCard>
  )
}
