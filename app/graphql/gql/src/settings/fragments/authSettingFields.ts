/*
 * Holds the fields read of an authentication server, including its `deleted` and `locked` flags.
 */
import { gql } from '~/graphql/gql/gql'

export const AUTH_SETTING_FIELDS = gql<'authSettingFields'>`
  fragment authSettingFields on AuthSetting {
    id
    name
    type
    userCount
    typeSpecificProps
    deleted
    locked
  }
`
