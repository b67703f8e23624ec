import type { ApolloCache, Reference } from '@apollo/client'
import { changeRoom } from './changeRoom'

const markFolder = (cache: ApolloCache, id: string | undefined, subscribed: boolean) =>
  cache.modify({ id, fields: { subscribed: () => subscribed } })

/** A member subscribes to a room with all its folders, or to none of them. */
export const withRoomSubscription = (roomId: number, subscribed: boolean) => (cache: ApolloCache) => {
  let folders: readonly Reference[] = []
  changeRoom(cache, roomId, {
    isSubscribed: () => subscribed,
    folders(held: readonly Reference[] | null) {
      folders = held ?? []
      return held
    },
  })
  for (const { __ref } of folders) markFolder(cache, __ref, subscribed)
}

interface FolderSubscription {
  roomId: number
  folderId: number
  subscribed: boolean
}

/** The room counts as subscribed when none of its folders is left out. */
export const withFolderSubscription =
  ({ roomId, folderId, subscribed }: FolderSubscription) =>
  (cache: ApolloCache) => {
    markFolder(cache, cache.identify({ __typename: 'Folder', id: folderId }), subscribed)
    changeRoom(cache, roomId, {
      isSubscribed: (_, { readField }) =>
        (readField<Reference[]>('folders') ?? []).every((folder) => readField('subscribed', folder)),
    })
  }
