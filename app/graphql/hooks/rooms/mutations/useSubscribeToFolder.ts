/*
 * Ties the shared folder switch to the subscribing mutation, with `true` as the state to be
 * reached.
 */
import { SUBSCRIBE_TO_FOLDER } from '~/graphql/gql/src/rooms/mutation/subscribeToFolder'
import { type FolderOfRoom, useFolderSubscriptionSwitch } from './useFolderSubscriptionSwitch'

export function useSubscribeToFolder(folder: FolderOfRoom) {
  const [subscribeToFolder, state] = useFolderSubscriptionSwitch(SUBSCRIBE_TO_FOLDER, folder, true)
  return { subscribeToFolder, ...state }
}
