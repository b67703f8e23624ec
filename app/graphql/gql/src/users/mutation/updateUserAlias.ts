/*
 * Changes a user's alias and reads back the whole profile, so dependent fields are refreshed along
 * with `alias`.
 */
import { gql } from '~/graphql/gql/gql'
import { PROFILE_DETAILS_FIELDS } from '~/graphql/gql/src/users/fragments/profileDetailsFields'

export const UPDATE_USER_ALIAS = gql<'UpdateUserAlias'>`
  mutation UpdateUserAlias($input: UpdateUserAliasInput!) {
    updateUserAlias(input: $input) {
      ...profileDetailsFields
    }
  }
  ${PROFILE_DETAILS_FIELDS}
`
