import { DELETE_BADGE } from '~/graphql/gql/src/badges/mutation/deleteBadge'
import { useChange } from '~/graphql/polyfill/useChange'
import { readWrittenBadgeAgain, sendBadgeChange } from '../readAgain'

export function useDeleteBadge({ badgeId }: { badgeId: number }) {
  const [deletedBadge, state] = useChange(async (client) => {
    const badge = await sendBadgeChange(client, DELETE_BADGE, { badgeId })
    readWrittenBadgeAgain(client, badge)
    return badge
  })
  return { deletedBadge, ...state }
}
