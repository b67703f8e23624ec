import { USER_LIST_UPDATED } from '~/graphql/gql/src/users/subscription/userListUpdated'
import { useFlagSubscription } from '~/graphql/polyfill/useFlagSubscription'

/** Tells when a list of a room's members has to be loaded again. */
export function useUserListSubscription({ roomId }: { roomId: number | string }) {
  const { isRaised, reloads } = useFlagSubscription(USER_LIST_UPDATED, { roomId: Number(roomId) })
  return { userListHasChanged: isRaised, reloads }
}
