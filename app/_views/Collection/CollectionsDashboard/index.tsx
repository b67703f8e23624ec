import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { CardLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMemo, useState } from 'react'
import { EditedCards, useListWithEdited } from '~/_components/EditedCards/EditedCards'
import { FilterInput } from '~/_components/FilterField/FilterInput'
import { CardColumn } from '~/_components/FormElements/CardColumn'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { Awaited } from '~/_components/ReadFailure/Awaited'
import { Translate } from '~/_translate/Translate'
import { useCollections } from '~/graphql/hooks/collections/collectionsHooksIndex'
import { CollectionCard } from './CollectionCard'
import { type Collection, storedIdOf } from './collectionValues'

const Screen = styled('div')({ height: '100%', overflowY: 'auto' })
const Row = styled('div')({ display: 'flex', gap: '0.5rem', marginBottom: '0.5rem' })
const NewButton = styled(Button)({ flex: 'none', whiteSpace: 'nowrap' })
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
  const [deleted, setDeleted] = useState<Collection['id'][]>([])
  const collections = useMemo(
    () => [...stored.filter(({ id }) => !deleted.includes(id)), ...added],
    [stored, deleted, added],
  )
  const [filter, setFilter] = useState('')
  const isFound = ({ id, value }: Collection) =>
    storedIdOf(id) === undefined || `${value ?? ''}`.toLowerCase().includes(filter.toLowerCase())
  const { list, stay } = useListWithEdited(collections, isFound)

  const add = () => setAdded((before) => [...before, { id: crypto.randomUUID() }])
  const drop = (id: Collection['id']) => {
    if (storedIdOf(id) === undefined) setAdded((before) => before.filter((collection) => collection.id !== id))
    else setDeleted((before) => [...before, id])
  }
  return (
    <Screen>
      <CardColumn>
        <Row>
          <FilterInput labelId="filter_collections" value={filter} onChange={setFilter} />
          <NewButton
            type="button"
            width="fit-content"
            text={<Translate id="new_collection" />}
            rightIcon={faPlus}
            onClick={add}
          />
        </Row>
        <Awaited read={read} isHeld={isAnswered} loader={loader}>
          <EditedCards value={stay}>
            {list.map((collection) => (
              <CollectionCard
                key={collection.id}
                collection={collection}
                onDelete={drop}
                onSaved={() => read.refetch().catch(() => {})} // told by the list
              />
            ))}
          </EditedCards>
          {!list.length &&
            (collections.length ? (
              <NoItemsInList />
            ) : (
              <NoItemsInList labelId="no_collections" defaultText="No collections yet" />
            ))}
        </Awaited>
      </CardColumn>
    </Screen>
  )
}
