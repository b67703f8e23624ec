/*
 * Hides an address on the profile and reads back the list, whose `showInProfile` flags then match
 * the server.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_HIDE_EMAIL_IN_PROFILE = gql<'SetHideEmailInProfile'>`
  mutation SetHideEmailInProfile($input: EmailInput!) {
    setHideEmailInProfile(input: $input) {
      id
      email
      emails {
        id
        address
        valid
        primary
        showInProfile
      }
    }
  }
`
