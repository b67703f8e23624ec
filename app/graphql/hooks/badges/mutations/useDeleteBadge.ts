import { DELETE_BADGE } from '~/graphql/gql/src/badges/mutation/deleteBadge'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readWrittenBadgeAgain } from '../readAgain'

export function useDeleteBadge({ badgeId }: { badgeId: number }) {
  const [deletedBadge, state] = useChange(async (client) => {
    const badge = await sendChange(client, DELETE_BADGE, { badgeId })
    readWrittenBadgeAgain(client, badge)
    return badge
  })
  return { deletedBadge, ...state }
}
