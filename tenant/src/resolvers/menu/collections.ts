/*
 * Serves collection pages and lets administrators maintain them. A page lives in
 * `data.collections` and its link in `data.menu.menuItems`, so creating and deleting have to touch
 * both. Reads go through `open` and answer null where a page is missing or not for the caller.
 * Writes go through `change`, which wraps the actual work in the check for administrators, the log
 * entry and the notice to the menus.
 */
import { without } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Collection } from '../../data/collections.ts'
import { collectionLink } from '../../data/menu.ts'
import { logChange } from '../../logChange.ts'
import { administratorsOnly } from '../accountRights.ts'
import { tellMenu } from '../rooms/roomAccess.ts'
import { collectionFor, mayOpen } from './collectionAccess.ts'

/**
 * `id` and `href` may be sent along, but `write` drops both, so a page keeps the address from its
 * creation.
 */
type Written = { input: Partial<Omit<Collection, 'id' | 'href'>> & { id?: number | null; href?: string | null } }

export const collections = (tenant: TenantContext) => {
  const { data } = tenant
  const forAdministrators = administratorsOnly(data)
  // For writes, where an unknown id has to be an error. The reads look for themselves and let
  // `open` answer null.
  function find(collectionId?: number | null) {
    const collection = data.collections.find(({ id }) => id === collectionId)
    if (!collection) throw new GraphQLError('There is no such collection')
    return collection
  }
  /** What a member gets of the page: nothing if it isn't theirs. */
  const open = (collection: Collection | undefined, { userId }: Caller) =>
    collection && mayOpen(data, collection, userId) ? collectionFor(data, collection, userId) : null
  const change = <Arguments>(action: string, make: (given: Arguments) => Collection) =>
    forAdministrators((given: Arguments, { userId }) => {
      // The work comes first: if `make` throws, nothing is logged and no menu is told.
      const { id, value } = make(given)
      logChange(tenant, { userId, action, object: 'settings', logData: { collectionId: id, name: value } })
      tellMenu(tenant)
      return null // as servers may: only an error is a refusal
    })
  /** The address is given once. */
  const write = (collection: Collection, { id: _, href, ...values }: Written['input']) =>
    Object.assign(collection, values)

  return {
    getCollections: forAdministrators((_: unknown, { userId }) =>
      data.collections.map((collection) => collectionFor(data, collection, userId)),
    ),
    getCollectionFromId: ({ id }: { id: number }, caller: Caller) =>
      open(
        data.collections.find((collection) => collection.id === id),
        caller,
      ),
    // The key is the last part of the address: "12" finds the page with `/collection/12`.
    getCollectionFromLegacyKey: ({ key }: { key: string }, caller: Caller) =>
      open(
        data.collections.find(({ href }) => href === `/collection/${key}`),
        caller,
      ),

    createCollection: change('create_collection', ({ input }: Written) => {
      // The 0 covers an empty list, where the first id becomes 1. With 3 and 8 in use the next is
      // 9.
      const id = Math.max(0, ...data.collections.map((each) => each.id)) + 1
      // Defaults for whatever the input leaves out. `write` fills in this same object and returns
      // it.
      const empty = { id, value: '', href: `/collection/${id}`, iconUrl: null, svgIcon: null, config: { items: [] } }
      const collection = write(empty, input)
      data.collections.push(collection)
      const entry = collectionLink(id)
      data.menu.menuItems[entry.id] = entry
      // Without a services section the entry exists but is placed under no category.
      data.menu.menuItems.servicesSection?.children?.push(entry.id)
      return collection
    }),
    updateCollection: change('update_collection', ({ input }: Written) => write(find(input.id), input)),
    deleteCollection: change('delete_collection', ({ collectionId }: { collectionId: number }) => {
      // Throws for an unknown id before anything is removed.
      const collection = find(collectionId)
      data.collections = without(data.collections, collection)
      const { id } = collectionLink(collectionId)
      delete data.menu.menuItems[id]
      // An edit of the menu can have moved the link to another category, so all items are searched
      // and not just the services section. Items without children stay without.
      for (const item of Object.values(data.menu.menuItems))
        item.children = item.children?.filter((child) => child !== id)
      // No longer in the list, but `change` still needs its id and name for the log.
      return collection
    }),
  }
}
