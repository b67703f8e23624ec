/*
 * Changes a user's admin level and reads back the resulting `adminLevel`.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_USER_ADMIN_LEVEL = gql<'SetUserAdminLevel'>`
  mutation SetUserAdminLevel($input: SetUserAdminLevelInput!) {
    setUserAdminLevel(input: $input) {
      id
      adminLevel
    }
  }
`
