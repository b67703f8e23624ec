import { gql } from '~/graphql/gql/gql'

export const SHOW_BADGE_IN_PROFILE = gql<'ShowBadgeInProfile'>`
  mutation ShowBadgeInProfile($input: ShowHideBadgeInput!) {
    showBadgeInProfile(input: $input) {
      id
      showInProfile
    }
  }
`
