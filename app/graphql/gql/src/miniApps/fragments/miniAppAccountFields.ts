import { gql } from '~/graphql/gql/gql'

export const MINI_APP_ACCOUNT_FIELDS = gql<'miniAppAccountFields'>`
  fragment miniAppAccountFields on MiniAppAccount {
    id
    name
    type
    status
    createdTimestamp
    updatedTimestamp
    metadata
  }
`
