/*
 * Sends one input object and gets back a bare value, without subfields.
 */
import { gql } from '~/graphql/gql/gql'

export const ADMIN_CHECK_IN_USER = gql<'AdminCheckInUser'>`
  mutation AdminCheckInUser($input: AdminCheckInUserInput!) {
    adminCheckInUser(input: $input)
  }
`
