/*
 * Lifts the lock on the members' home feed choice: the same field as for locking is given to the
 * shared switch, with `false`.
 */
import { SET_HOMEFEED_REMOVAL_UNLOCKED } from '~/graphql/gql/src/rooms/mutation/setHomefeedRemovalUnlocked'
import { useHomefeedSwitch } from './useHomefeedSwitch'

/** Members may change their own choice again. */
export function useSetHomefeedRemovalUnlocked({ roomId }: { roomId: number | string }) {
  const [setHomefeedRemovalUnlocked, state] = useHomefeedSwitch(SET_HOMEFEED_REMOVAL_UNLOCKED, roomId, {
    homefeedRemovalLocked: false,
  })
  return { setHomefeedRemovalUnlocked, ...state }
}
