/*
 * Sends invitations; the operation is called `SendUserInvites`, unlike the constant.
 */
import { gql } from '~/graphql/gql/gql'

export const SEND_INVITES = gql<'SendUserInvites'>`
  mutation SendUserInvites($input: SendUserInvitesInput!) {
    sendUserInvites(input: $input)
  }
`
