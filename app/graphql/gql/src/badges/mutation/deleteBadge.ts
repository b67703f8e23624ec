import { gql } from '~/graphql/gql/gql'

export const DELETE_BADGE = gql<'DeleteBadge'>`
  mutation DeleteBadge($badgeId: Int!) {
    deleteBadge(badgeId: $badgeId) {
      id
      deleted
    }
  }
`
