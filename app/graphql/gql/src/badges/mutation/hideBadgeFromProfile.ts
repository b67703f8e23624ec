import { gql } from '~/graphql/gql/gql'

export const HIDE_BADGE_FROM_PROFILE = gql<'HideBadgeFromProfile'>`
  mutation HideBadgeFromProfile($input: ShowHideBadgeInput!) {
    hideBadgeFromProfile(input: $input) {
      id
      showInProfile
    }
  }
`
