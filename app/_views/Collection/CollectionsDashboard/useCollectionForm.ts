/*
 * Connects one collection to the shared record form: what it holds, how it is read again, how
 * changes merge and how it is saved. A stored id selects reading and updating; without one the
 * form has nothing held or to read, and saving creates the collection.
 */
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import {
  useCreateCollection,
  useReadCollection,
  useUpdateCollection,
} from '~/graphql/hooks/collections/collectionsHooksIndex'
import {
  type Collection,
  cleanCollectionForSaving,
  collectionRules,
  storedIdOf,
  toCollectionValues,
} from './collectionValues'

/**
 * Made once outside the hook, so every render passes the same object.
 */
const newCollection = toCollectionValues({})

/** A collection while it is written. A save ends when the list shows it. */
export function useCollectionForm(collection: Collection, readList: () => Promise<unknown>) {
  const id = storedIdOf(collection.id)
  const readCollection = useReadCollection()
  const { createCollection } = useCreateCollection()
  const { updateCollection } = useUpdateCollection()
  return useRecordForm({
    name: `collection ${id ?? 0}`,
    empty: newCollection,
    held: id === undefined ? undefined : toCollectionValues(collection),
    rules: collectionRules,
    read:
      id === undefined
        ? undefined
        : async () => {
            // An empty answer is passed on as it is; converting it would fill in defaults and make
            // it look like a blank collection.
            const now = await readCollection(id)
            return now && toCollectionValues(now)
          },
    async save(values) {
      const written = cleanCollectionForSaving(values)
      if (id === undefined) await createCollection({ collection: { id: null, ...written } })
      else await updateCollection({ collection: { id, href: collection.href, ...written } })
      return true
    },
    showStored: readList,
  })
}
