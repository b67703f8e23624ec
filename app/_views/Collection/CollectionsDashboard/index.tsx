import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { CardLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { useLoadAnew } from 'kits/react-tools/useLoadAnew'
import { useMemo, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { EditedCards, useListWithEdited } from '~/_components/EditedCards/EditedCards'
import { FilterInput } from '~/_components/FilterField/FilterInput'
import { CardScreen, FilterRow } from '~/_components/FormElements/CardScreen'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { Hits } from '~/_components/PagedList/Hits'
import { Awaited } from '~/_components/ReadFailure/Awaited'
import { Translate } from '~/_translate/Translate'
import { useCollections } from '~/graphql/hooks/collections/collectionsHooksIndex'
import { useEntryNews } from '~/graphql/hooks/menu/useEntryNews'
import { CollectionCard } from './CollectionCard'
import { type Collection, storedIdOf } from './collectionValues'

const loader = (
  <Skeleton text={<Translate id="loading" />}>
    <CardLoader />
  </Skeleton>
)

/** Where administrators put rooms and links together on pages of their own. */
export default function CollectionsDashboard() {
  const { data: stored, isAnswered, ...read } = useCollections()
  /** Not stored yet. */
  const [added, setAdded] = useState<Collection[]>([])
  /** Since the list was read: a later one may give the id of a deleted collection to another. */
  const [gone, setGone] = useState<Collection[]>([])
  const collections = useMemo(() => [...stored, ...added], [stored, added])
  const [filter, setFilter] = useState('')
  const isFound = ({ id, value }: Collection) =>
    storedIdOf(id) === undefined || `${value ?? ''}`.toLowerCase().includes(filter.toLowerCase())
  const { list: listed, stay } = useListWithEdited(collections, isFound)
  const list = listed.filter((collection) => !gone.includes(collection))

  const add = () => setAdded((before) => [...before, { id: crypto.randomUUID() }])
  const newButton = useRef<HTMLButtonElement>(null)
  const drop = (collection: Collection) => {
    // its fields take the focus along; a dialog that asked about a stored one looks after that by itself
    if (storedIdOf(collection.id) === undefined) newButton.current?.focus({ preventScroll: true })
    flushSync(() => setGone((before) => [...before, collection])) // what was saved as new is in the list by now
  }
  const readAnew = () => read.refetch().catch(() => {}) // told by the list
  useEntryNews(useLoadAnew(readAnew))
  return (
    <CardScreen title={<Translate id="collections" defaultText="Collections" />}>
      <FilterRow>
        <FilterInput labelId="filter_collections" value={filter} onChange={setFilter} />
        <Button
          ref={newButton}
          width="fit-content"
          text={<Translate id="new_collection" />}
          rightIcon={faPlus}
          disabled={!isAnswered} // its card stands in the list
          onClick={add}
        />
      </FilterRow>
      <Awaited read={read} isHeld={isAnswered} loader={loader}>
        <Hits filter={filter} entries={list}>
          <EditedCards value={stay}>
            {list.map((collection) => (
              <ErrorBoundary key={collection.id}>
                <CollectionCard collection={collection} onGone={() => drop(collection)} readAnew={readAnew} />
              </ErrorBoundary>
            ))}
          </EditedCards>
          {!list.length &&
            (filter ? <NoItemsInList /> : <NoItemsInList labelId="no_collections" defaultText="No collections yet" />)}
        </Hits>
      </Awaited>
    </CardScreen>
  )
}
