import { DELETE_BADGE } from '~/graphql/gql/src/badges/mutation/deleteBadge'
import { GET_ALL_BADGES } from '~/graphql/gql/src/badges/query/getAllBadges'
import { deleteOnce } from '~/graphql/polyfill/deleteOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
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
      async find() {
        const { data } = await readAnew(client, { query: GET_ALL_BADGES, variables: {} })
        return data?.getAllBadges?.find(({ id }) => id === badgeId)
      },
      onGone() {
        readWrittenBadgeAgain(client, { __typename: 'Badge', id: badgeId, deleted: true })
        onDeleted?.()
      },
    }),
  )
  return { deletedBadge, ...state }
}
