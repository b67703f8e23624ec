/*
 * Shows the badges of a tenant as a list of cards that can be filtered by name. The search word
 * lives here: the header changes it, and `useListWithEdited` applies it to the badges that were
 * read. Its `stay` goes to the cards through `EditedCards`, which lets a card remain while it is
 * edited.
 */
import { CardLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { useState } from 'react'
import { EditedCards, useListWithEdited } from '~/_components/EditedCards/EditedCards'
import { CardScreen } from '~/_components/FormElements/CardScreen'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { Hits } from '~/_components/PagedList/Hits'
import { Awaited } from '~/_components/ReadFailure/Awaited'
import { Translate } from '~/_translate/Translate'
import { useAllBadges } from '~/graphql/hooks/badges'
import { BadgeCard } from './BadgeCard'
import { BadgesHeader } from './BadgesHeader'

const loader = (
  <Skeleton text={<Translate id="loading_badges" />}>
    <CardLoader />
  </Skeleton>
)

export function BadgesView() {
  const { data: badges, isAnswered, ...read } = useAllBadges()
  const [searchWord, setSearchWord] = useState('')
  // Compares in lower case, so "PILOT" finds "Harbour pilot". A badge without a name counts as '',
  // which matches just an empty search.
  const { list, stay } = useListWithEdited(badges, ({ name }) =>
    `${name ?? ''}`.toLowerCase().includes(searchWord.toLowerCase()),
  )
  // "No badges yet" needs both lists empty. A search without hits doesn't bring it up, nor does a
  // deleted badge whose form is still open.
  return (
    <CardScreen title={<Translate id="badges" />}>
      <BadgesHeader searchWord={searchWord} onSearchChange={setSearchWord} />
      <Awaited read={read} isHeld={isAnswered} loader={loader}>
        <Hits filter={searchWord} entries={list}>
          <EditedCards value={stay}>
            {list.map((badge) => (
              <BadgeCard key={badge.id} {...badge} />
            ))}
          </EditedCards>
          {!badges.length && !list.length && <NoItemsInList labelId="no_badges" defaultText="No badges yet" />}
        </Hits>
      </Awaited>
    </CardScreen>
  )
}
