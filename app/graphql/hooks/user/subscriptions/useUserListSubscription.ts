import { USER_LIST_UPDATED } from '~/graphql/gql/src/users/subscription/userListUpdated'
import { useFlagSubscription } from '~/graphql/polyfill/useFlagSubscription'

/** Tells when a list of a room's members has to be loaded again. An address may name no room. */
export function useUserListSubscription({ roomId }: { roomId: number | string }) {
  const id = Number(roomId)
  const { isRaised, reloads } = useFlagSubscription(USER_LIST_UPDATED, id ? { roomId: id } : undefined)
  return { userListHasChanged: isRaised, reloads }
}
