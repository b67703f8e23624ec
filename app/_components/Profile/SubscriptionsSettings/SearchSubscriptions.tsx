/*
 * Lists the saved searches somebody follows, each with a button to end that. Unlike rooms and
 * members, the entries are not told to be unclickable.
 */
import { SavedSearchItem } from '~/_components/ListItems/SavedSearch/SavedSearchItem'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import type { Subscriptions } from '~/graphql/hooks/subscriptions/subscriptionsHooksIndex'
import { FollowList, FollowSection } from './FollowList'

type FollowedSearch = Subscriptions['savedSearches'][number]

/**
 * The member's id is split off, and the rest forms the search again. Its id is converted because
 * the removal button takes numbers only.
 */
const SavedSearchSection = ({ userId, ...search }: FollowedSearch & { userId: number }) => (
  <FollowSection userId={userId} type="savedSearches" id={Number(search.id)} name={search.name}>
    <SavedSearchItem search={search} />
  </FollowSection>
)

interface SearchSubscriptionsProps {
  userId: number
  searchSubsciptions: FollowedSearch[]
}

export function SearchSubscriptions({ userId, searchSubsciptions }: SearchSubscriptionsProps) {
  useMakeWayForRoute()
  return (
    <FollowList title="sub_settings_saved_header" entries={searchSubsciptions}>
      {(search) => <SavedSearchSection key={search.id} userId={userId} {...search} />}
    </FollowList>
  )
}
