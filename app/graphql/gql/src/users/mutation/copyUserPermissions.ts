/*
 * Copies permissions between users; the answer is a bare value.
 */
import { gql } from '~/graphql/gql/gql'

export const COPY_USER_PERMISSIONS = gql<'CopyUserPermissions'>`
  mutation CopyUserPermissions($input: CopyUserPermissionsInput!) {
    copyUserPermissions(input: $input)
  }
`
