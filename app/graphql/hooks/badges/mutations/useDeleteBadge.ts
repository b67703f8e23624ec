/*
 * Deletes a badge through `deleteOnce`, which gets the request, a look into the list of badges,
 * and what to do once the badge is gone.
 */
import { DELETE_BADGE } from '~/graphql/gql/src/badges/mutation/deleteBadge'
import { GET_ALL_BADGES } from '~/graphql/gql/src/badges/query/getAllBadges'
import { deleteOnce, findListed } from '~/graphql/polyfill/deleteOnce'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readWrittenBadgeAgain } from '../readAgain'

interface DeleteBadgeOptions {
  badgeId: number
  onDeleted?: () => void
}

export function useDeleteBadge({ badgeId, onDeleted }: DeleteBadgeOptions) {
  const [deletedBadge, state] = useChange((client) =>
    deleteOnce(client, `badge ${badgeId}`, {
      send: () => sendChange(client, DELETE_BADGE, { badgeId }),
      find: () => findListed(client, GET_ALL_BADGES, badgeId),
      onGone() {
        // Type name and id are enough to identify the badge in the cache; `deleted` takes it off
        // the list before the caller hears of it.
        readWrittenBadgeAgain(client, { __typename: 'Badge', id: badgeId, deleted: true })
        onDeleted?.()
      },
    }),
  )
  return { deletedBadge, ...state }
}
