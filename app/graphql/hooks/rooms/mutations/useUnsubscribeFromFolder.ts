/*
 * The reverse of subscribing to a folder: the same switch, given the other mutation and `false` as
 * its target.
 */
import { UNSUBSCRIBE_FROM_FOLDER } from '~/graphql/gql/src/rooms/mutation/unsubscribeFromFolder'
import { type FolderOfRoom, useFolderSubscriptionSwitch } from './useFolderSubscriptionSwitch'

export function useUnsubscribeFromFolder(folder: FolderOfRoom) {
  const [unsubscribeFromFolder, state] = useFolderSubscriptionSwitch(UNSUBSCRIBE_FROM_FOLDER, folder, false)
  return { unsubscribeFromFolder, ...state }
}
