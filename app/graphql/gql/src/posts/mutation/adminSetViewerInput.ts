/*
 * Passes its input through and reads back a plain value, not a post.
 */
import { gql } from '~/graphql/gql/gql'

export const ADMIN_SET_VIEWER_INPUT = gql<'AdminSetViewerInput'>`
  mutation AdminSetViewerInput($input: AdminSetViewerInputInput!) {
    adminSetViewerInput(input: $input)
  }
`
