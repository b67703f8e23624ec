import { gql } from '~/graphql/gql/gql'

/** What answers to changes of a member's addresses hold. */
export const MEMBER_EMAILS = gql<'memberEmails'>`
  fragment memberEmails on User {
    email
    emails {
      id
      address
      valid
      primary
      showInProfile
    }
  }
`
