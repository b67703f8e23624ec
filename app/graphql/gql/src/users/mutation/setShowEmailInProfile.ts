/*
 * Shows an address on the profile; it takes the same input and reads the same fields as hiding
 * one.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_SHOW_EMAIL_IN_PROFILE = gql<'SetShowEmailInProfile'>`
  mutation SetShowEmailInProfile($input: EmailInput!) {
    setShowEmailInProfile(input: $input) {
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
