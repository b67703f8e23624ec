/*
 * Resolves an email address to a member's `id` and nothing more.
 */
import { gql } from '~/graphql/gql/gql'

export const SEARCH_FOR_MEMBER_BY_EMAIL = gql<'SearchForMemberByEmail'>`
  query SearchForMemberByEmail($email: String!) {
    searchForMemberByEmail(email: $email) {
      id
    }
  }
`
