/*
 * Locks the members' home feed choice for a room: the shared switch gets the mutation and the lock
 * field's new value, `true`.
 */
import { SET_HOMEFEED_REMOVAL_LOCKED } from '~/graphql/gql/src/rooms/mutation/setHomefeedRemovalLocked'
import { useHomefeedSwitch } from './useHomefeedSwitch'

/** Members may no longer change their own choice. */
export function useSetHomefeedRemovalLocked({ roomId }: { roomId: number | string }) {
  const [setHomefeedRemovalLocked, state] = useHomefeedSwitch(SET_HOMEFEED_REMOVAL_LOCKED, roomId, {
    homefeedRemovalLocked: true,
  })
  return { setHomefeedRemovalLocked, ...state }
}
